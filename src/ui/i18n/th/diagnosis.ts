/*
 * Words in Thai a connection check of the app and the problem report that can follow it. The user
 * starts the check, sees that it has finished, and may then describe what still fails; sending
 * ends in either a thank-you or a failure notice.
 */
import type { diagnosis as english } from '../en/diagnosis';

/**
 * Two texts make promises the behaviour has to match: `ana_1_des_package` says the attached logs
 * and settings hold no recovery phrase, password or key, and `ana_X_con_des_feedbackFailed` says
 * the written message is still there after a failed send.
 */
export const diagnosis: Record<keyof typeof english, string> = {
  ana_0_title: 'ตรวจสอบแอป',
  ana_0_des_testTasks: 'ตรวจว่าโทรศัพท์ของคุณเชื่อมต่ออะไรได้บ้าง ใช้เวลาไม่กี่วินาที',
  ana_0_title_taskNodeAPI: 'เซิร์ฟเวอร์ของเรา',
  ana_0_title_taskCard: 'การ์ดของคุณ',
  ana_0_des_riskAnnounce: 'ไม่มีการส่งเหรียญ และไม่มีอะไรเปลี่ยนแปลงในการ์ดของคุณ',
  ana_0_button_start: 'เริ่มตรวจสอบ',
  please_wait: 'รอสักครู่',
  ana_1_title_inspectionCompleted: 'ตรวจสอบเสร็จแล้ว',
  ana_1_title_anyElseFeedback: 'ยังมีอะไรใช้งานไม่ได้ไหม',
  ana_1_des_anyElseFeedback: 'บอกเราได้ แอปจะรวบรวมข้อมูลที่เราต้องใช้หาสาเหตุให้',
  ana_1_button_title_sendFeedback: 'แจ้งปัญหา',
  ana_1_button_send: 'ส่ง',
  ana_1_label_email: 'อีเมลของคุณ',
  ana_1_label_name: 'ชื่อของคุณ (ไม่บังคับ)',
  ana_1_label_message: 'เกิดอะไรขึ้น',
  ana_1_label_cardId: 'การ์ด',
  ana_1_title_package: 'บันทึกและการตั้งค่าของแอป',
  ana_1_des_package: 'จะส่งไปพร้อมข้อความของคุณ โดยไม่มีวลีกู้คืน รหัสผ่าน หรือคีย์อยู่ในนั้น',
  xsaving_loading_title: 'กำลังส่ง',
  cmm_sending_loading: 'เปิดแอปค้างไว้',
  ana_X_con_title_feedbackFailed: 'ส่งไม่สำเร็จ',
  ana_X_con_des_feedbackFailed:
    'ข้อความของคุณไม่ถึงเรา ตรวจสอบการเชื่อมต่อแล้วลองอีกครั้ง สิ่งที่คุณเขียนยังอยู่ที่นี่',
  ana_2_title_feedbackSubmitted: 'ส่งแล้ว ขอบคุณ',
  ana_2_des_feedbackSubmitted: 'เราอ่านทุกข้อความและตอบกลับทางอีเมล',
};

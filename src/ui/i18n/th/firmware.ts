/*
 * Supplies the Thai wording for updating a card's firmware, from the offer through warnings and
 * progress to success or an interrupted run. Two outcomes run side by side: an ordinary update
 * that leaves the card's data in place, and one from firmware so old that the card is wiped and
 * the wallet has to be restored afterwards. The English table is imported as a type only, so it
 * fixes the set of keys at compile time and adds nothing at run time.
 */
import type { firmware as english } from '../en/firmware';

/**
 * A missing or extra key fails type checking, but the placeholders inside the strings are not
 * checked, so keep names such as cardId and coinSymbols exactly. In firmwareUpdate_progress_sheet
 * a literal percent sign follows the placeholder: 40 reads as 40%. Keep the interrupted messages
 * apart: firmwareUpdate_empties_cutOff says the card may already be empty and needs the recovery
 * phrase, while tv_firmware_update_message4 and firmwareUpdate_alert_updateFailed say the data is
 * still there. firmwareUpdate_empties_des_unsaved also accepts another card holding the same
 * wallet, not just the phrase.
 */
export const firmware: Record<keyof typeof english, string> = {
  title_firmware_update: 'อัปเดตการ์ด',
  tv_firmware_update_message5: 'มีเฟิร์มแวร์ใหม่สำหรับการ์ดของคุณ',
  btn_skip: 'ไว้ทีหลัง',
  firmwareUpdate_available_title: 'อัปเดตการ์ดของคุณ',
  firmwareUpdate_available_des: 'ใช้เวลาไม่กี่นาที ชาร์จการ์ดให้พอ เปิดไว้ และวางใกล้โทรศัพท์เครื่องนี้',
  firmwareUpdate_available_des_noBackup:
    'เฟิร์มแวร์เก่ามาก การอัปเดตจะล้างข้อมูลในการ์ดทั้งหมด มีเพียงวลีกู้คืนของคุณเท่านั้นที่นำวอลเล็ตกลับมาได้',
  firmwareUpdate_empties_title: 'การอัปเดตนี้จะล้างการ์ด %{cardId}',
  firmwareUpdate_empties_des:
    'เฟิร์มแวร์เก่าเกินกว่าจะเก็บวอลเล็ตไว้ได้ มีเพียงวลีกู้คืนของคุณเท่านั้นที่นำวอลเล็ตกลับมาได้ ให้ดำเนินการต่อเมื่อมีวลีอยู่ตรงหน้าคุณแล้วเท่านั้น',
  firmwareUpdate_empties_des_unsaved:
    'เก็บวอลเล็ตไว้ก่อนไม่ได้ มีแค่วลีกู้คืนหรือการ์ดใบอื่นที่มีวอลเล็ตนี้เท่านั้นที่จะนำกลับมาได้ ทำต่อเมื่อมีอย่างใดอย่างหนึ่งอยู่ตรงหน้าเท่านั้น',
  firmwareUpdate_empties_btn: 'ล้างแล้วอัปเดต',
  firmwareUpdate_empties_cutOff: 'ตอนนี้การ์ดอาจว่างเปล่าแล้ว เริ่มอัปเดตอีกครั้งให้เสร็จ แล้วกู้คืนวอลเล็ตของคุณด้วยวลีกู้คืน',
  firmwareUpdate_emptied_des: 'อัปเดตการ์ดแล้ว และการ์ดว่างเปล่า ให้กู้คืนวอลเล็ตของคุณด้วยวลีกู้คืนตอนนี้',
  firmwareUpdate_emptied_btn: 'กู้คืนวอลเล็ต',
  firmwareUpdate_progress_des: 'อย่าปิดการ์ด และอย่าออกจากหน้านี้',
  firmwareUpdate_des_seVersion: 'เวอร์ชัน %{number}',
  firmwareUpdate_des_latestNoltSE: '%{cardType} ของคุณมีเฟิร์มแวร์ล่าสุดแล้ว',
  dialog_setting_firmware_update_fail_str: 'การอัปเดตหยุดกลางคัน',
  tv_firmware_update_message4: 'ข้อมูลในการ์ดยังอยู่ เริ่มอัปเดตอีกครั้งให้เสร็จ',
  firmwareUpdate_alert_title_syncWalletDataFailed: 'บางวอลเล็ตยังไม่ได้ซิงค์',
  firmwareUpdate_alert_des_syncWalletDataFailed:
    'อัปเดตการ์ดแล้ว และเหรียญของคุณปลอดภัย รายการที่ยังต้องซิงค์คือ %{coinSymbols}',

  firmwareUpdate_available_des_ro: 'ใช้เวลาหนึ่งนาที วางการ์ดแนบกับด้านหลังโทรศัพท์เครื่องนี้ และค้างไว้จนกว่าจะอัปเดตเสร็จ',
  firmwareUpdate_progress_des_ro: 'วางการ์ดค้างไว้ที่เดิม',
  firmwareUpdate_progress_sheet: 'เสร็จแล้ว %{percent}% วางการ์ดค้างไว้ที่เดิม',
  firmwareUpdate_alert_updateFailed: 'การอัปเดตหยุดกลางคัน ข้อมูลในการ์ดยังอยู่ แนบการ์ดกับโทรศัพท์อีกครั้งเพื่อทำให้เสร็จ',
  firmwareUpdate_alert_checkCardId: 'นี่เป็นการ์ดใบอื่น ให้เทียบหมายเลขที่พิมพ์อยู่บนการ์ด',
  firmwareUpdate_title_cardId: 'การ์ดใบไหน',
  firmwareUpdate_des_cardId: 'การ์ดบอกหมายเลขของตัวเองไม่ได้จนกว่าจะอัปเดต ดูหมายเลขที่พิมพ์อยู่บนการ์ด',
  firmwareUpdate_inputLabel_cardId: 'หมายเลขการ์ด',
  firmwareUpdate_checkBackupCard_con_confirmBackupCard: 'เตรียมการ์ดสำรองไว้ใกล้มือ',
  firmwareUpdate_checkBackupCard_btn_senseBackupCard: 'ตรวจสอบการ์ด',
  firmwareUpdate_checkBackupCard_title: 'ตรวจสอบการ์ดสำรอง',
  firmwareUpdate_checkBackupCard_des_senseBackupCard1: 'เตรียมการ์ดสำรองของคุณไว้',
  firmwareUpdate_checkBackupCard_des_senseBackupCard2: 'ต้องมีวอลเล็ตเดียวกับการ์ดที่คุณกำลังจะอัปเดต',
};

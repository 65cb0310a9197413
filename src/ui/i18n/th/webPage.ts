/*
 * Holds the Thai labels for the built-in web page view, its short notices, and the explanations
 * for pages it can't show.
 */
import type { webPage as english } from '../en/webPage';

/**
 * The text on tabs separates phones, which show the page here, from browsers. `keepWordsWhole`
 * allows "เปิดในแท็บใหม่" to break as เปิดใน|แท็บ|ใหม่.
 */
export const webPage: Record<keyof typeof english, string> = {
  webPage_btn_back: 'หน้าก่อนหน้า',
  webPage_btn_forward: 'หน้าถัดไป',
  webPage_btn_refresh: 'โหลดใหม่',
  webPage_btn_share: 'แชร์ลิงก์',
  webPage_toast_linkCopied: 'คัดลอกลิงก์แล้ว',
  webPage_toast_download: 'กำลังดาวน์โหลด',
  webPage_toast_noDownload: 'โทรศัพท์เครื่องนี้บันทึกไฟล์จากหน้าเว็บไม่ได้',
  webPage_title_notAPage: 'นี่ไม่ใช่หน้าเว็บ',
  webPage_des_notAPage: 'ที่นี่เปิดได้เฉพาะ URL ที่ขึ้นต้นด้วย https://',
  webPage_title_elsewhere: 'หน้านี้ต้องเปิดในแท็บของตัวเอง',
  webPage_des_elsewhere: 'บนโทรศัพท์จะแสดงที่นี่ได้เลย ส่วนเบราว์เซอร์ของคุณจะแยกหน้านี้จากวอลเล็ต',
  webPage_btn_elsewhere: 'เปิดในแท็บใหม่',
};

/*
 * Provides the Thai names of the main areas, the notice about a second open window, and the
 * prompts for confirming the user's identity.
 */
import type { start as english } from '../en/start';

/**
 * `explorer_title` is quoted word for word in two messages of walletConnect.ts, so a new name here
 * has to be repeated there.
 */
export const start: Record<keyof typeof english, string> = {
  dialog_recover_default_account_digest_body: 'การ์ดใบนี้ไม่มีวอลเล็ตให้กู้คืน',
  otherWindow_des: 'วอลเล็ตของคุณเปิดอยู่ในอีกหน้าต่างหนึ่ง',
  otherWindow_btn: 'ใช้ที่นี่',
  market_title: 'ตลาด',
  setting_title: 'การตั้งค่า',
  wallet_title: 'วอลเล็ต',
  explorer_title: 'สำรวจ',
  authentication_title_required: 'ยืนยันว่าเป็นคุณ',
  authentication_subtitle_required: 'ใช้วิธีเดียวกับที่คุณปลดล็อกโทรศัพท์เครื่องนี้',
  authentication_error_notConfirmed: 'โทรศัพท์ของคุณยืนยันไม่ได้ว่าเป็นคุณ ล็อกโทรศัพท์ ปลดล็อกด้วย PIN แล้วลองอีกครั้ง',
};

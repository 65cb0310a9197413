/*
 * Provides the Thai labels for the notification list, its read and empty states, and the buttons
 * that lead on from a message.
 */
import type { notifications as english } from '../en/notifications';

/**
 * Button labels are short commands or destinations; longer wording belongs in the message.
 */
export const notifications: Record<keyof typeof english, string> = {
  notification_title: 'การแจ้งเตือน',
  notification_empty_title: 'ไม่มีอะไรใหม่',
  notification_empty_des: 'ข่าวเกี่ยวกับเหรียญของคุณและแอปนี้จะแสดงที่นี่',
  notification_btn_readAll: 'อ่านแล้วทั้งหมด',
  notification_label_unread: 'ยังไม่ได้อ่าน',
  notification_btn_earn: 'ผลตอบแทน',
  notification_btn_addCoin: 'เพิ่มเหรียญ',
  notification_btn_swap: 'แลก',
  notification_btn_order: 'ดูคำสั่ง',
  notification_btn_more: 'อ่านต่อ',
  notification_btn_bank: 'โอนเงินผ่านธนาคาร',
};

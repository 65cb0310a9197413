/*
 * Guides a user in Thai through giving a whole set of cards a new eight-digit password. Cards are
 * first checked one by one, then each is tapped again to take the new password, starting with the
 * main card. The remaining entries cover leaving halfway and the reasons a tapped card is turned
 * down.
 */
import type { cardPassword as english } from '../en/cardPassword';

/**
 * The password changes card by card, so a set can be split. With three cards and a stop after the
 * first, that card takes only the new password and the other two still take the old one, hence the
 * advice to keep both. `changeRoPwd_leave_des_wiped` covers a harsher stop, where the listed cards
 * are empty and no longer backups. The wrong-card errors name the expected `%{cardId}` where one
 * particular card is needed.
 */
export const cardPassword: Record<keyof typeof english, string> = {
  changeRoPwd_title: 'เปลี่ยนรหัสผ่านการ์ด',
  changeRoPwd_des: 'ใช้เมื่อต้องการให้โทรศัพท์เครื่องอื่นใช้การ์ดของคุณได้ การ์ดทุกใบในชุดใช้รหัสผ่านเดียวกัน',
  changeRoPwd_step_1: 'เตรียมการ์ดทุกใบในชุดของคุณไว้ ทั้งการ์ดหลักและการ์ดสำรอง',
  changeRoPwd_step_2: 'ตั้งตัวเลขใหม่แปดหลัก และจดไว้',
  changeRoPwd_step_3: 'แนบการ์ดทีละใบกับโทรศัพท์อีกครั้ง จากนั้นการ์ดจะใช้รหัสผ่านใหม่',
  changeRoPwd_title_checkCards: 'ตรวจสอบการ์ดของคุณ',
  changeRoPwd_des_checkCards: 'เพิ่มการ์ดให้ครบทุกใบในชุด การ์ดที่ไม่ได้เพิ่มจะยังใช้รหัสผ่านเดิม จึงต้องเก็บรหัสผ่านเดิมไว้ด้วย',
  changeRoPwd_row_check: 'แตะตรงนี้ก่อน',
  changeRoPwd_title_reset: 'ตั้งรหัสผ่านใหม่ให้การ์ด',
  changeRoPwd_des_reset: 'เริ่มจากการ์ดหลัก เมื่อการ์ดใบใดเปลี่ยนแล้ว รหัสผ่านเดิมจะใช้กับใบนั้นไม่ได้อีก',
  changeRoPwd_leave_title: 'ยังเปลี่ยนไม่ครบทุกใบ',
  changeRoPwd_leave_des: 'การ์ดบางใบใช้รหัสผ่านใหม่ บางใบยังใช้รหัสผ่านเดิม เก็บไว้ทั้งสองรหัสจนกว่าคุณจะเปลี่ยนครบ',
  changeRoPwd_leave_des_wiped:
    'ตอนนี้การ์ด %{cardIds} ว่างเปล่า และไม่ใช่การ์ดสำรองอีกต่อไป ทำให้เสร็จที่นี่ หรือเพิ่มเป็นการ์ดสำรองในภายหลัง',
  changeRoPwd_leave_btn_stay: 'อยู่ต่อ',
  changeRoPwd_error_noWallet: 'การ์ดใบนี้ไม่มีวอลเล็ต',
  changeRoPwd_error_notPaired: 'การ์ดใบนี้ไม่รู้จักโทรศัพท์เครื่องนี้ ให้จับคู่ก่อน',
  changeRoPwd_error_notMainCard: 'ใบนี้ไม่ใช่การ์ดหลักของคุณ ให้แนบการ์ด %{cardId} กับโทรศัพท์',
  changeRoPwd_error_mainCardOnBackupRow: 'ใบนี้คือการ์ดหลักของคุณ ให้ใช้การ์ดสำรอง',
  changeRoPwd_error_duplicateBackupCard: 'คุณตรวจสอบการ์ดใบนี้แล้ว ให้ใช้อีกใบ',
  changeRoPwd_error_notRowCard: 'นี่เป็นการ์ดใบอื่น ให้แนบการ์ด %{cardId} กับโทรศัพท์',
  changeRoPwd_error_privateKeyMismatch: 'วอลเล็ตในการ์ดใบนี้ไม่ตรงกับการ์ดหลัก %{cardId} ของคุณ',
  changeRoPwd_error_firmwareUpdateRequired: 'ต้องอัปเดตการ์ดใบนี้ก่อน จึงจะตั้งรหัสผ่านใหม่ได้',
  changeRoPwd_error_firmwareUpdateRequired_unknown:
    'การ์ดใบนี้ต้องอัปเดต และไม่รู้จักโทรศัพท์เครื่องนี้ ให้รีเซ็ต อัปเดต แล้วเพิ่มเป็นการ์ดสำรองอีกครั้ง',
  changeRoPwd_error_registerBackupPending: 'การอัปเดตครั้งก่อนของการ์ดใบนี้ยังไม่เสร็จ ให้อัปเดตอีกครั้ง แล้วจึงเปลี่ยนรหัสผ่าน',
};

/*
 * Words three card tasks in Thai: adding a backup card, promoting a backup to main card, and
 * erasing a card. The entries roughly follow the order a user meets them, with preparation first,
 * then the tap instructions, then the result. The erase texts put the conditions for keeping
 * access to the wallet before the final notice that the deletion is permanent. The import is
 * type-only, so this table loads no English text at run time.
 */
import type { cardBackups as english } from '../en/cardBackups';

/**
 * Adding a backup goes new card, main card, new card again: the first tap comes before the main
 * card makes a copy that only the new card can read, and the last tap delivers it. Rewording must
 * keep that order clear. After a change of main card the old one still opens the wallet, which is
 * why `changePrimaryCard_des_changed` separates three cases: still held, lost, and stolen, where
 * the coins must move to a new wallet.
 */
export const cardBackups: Record<keyof typeof english, string> = {
  addBackupCard_title: 'เพิ่มการ์ดสำรอง',
  addBackupCard_title_tapCard: 'เตรียมการ์ดใบใหม่ไว้',
  addBackupCard_des_tapCard: 'การ์ดใบนี้จะได้สำเนาวอลเล็ตของคุณ ให้เก็บไว้คนละที่กับการ์ดหลัก',
  addBackupCard_con_title_backupCard: 'การ์ดสำรอง',
  addBackupCard_con_des_backupCard: 'แตะตรงนี้ก่อน',
  addBackupCard_des_primaryCard: 'การ์ดหลักจะส่งสำเนาวอลเล็ตของคุณให้การ์ดใบใหม่ มีเพียงการ์ดใบใหม่เท่านั้นที่อ่านสำเนานี้ได้',
  cardSetting_des_backupCard: 'การ์ดหลักส่งสำเนาแล้ว ต่อไปการ์ดใบนี้จะรับสำเนา',
  cmm_backup_success: 'การ์ดสำรองของคุณพร้อมใช้แล้ว',

  changePrimaryCard_title: 'เปลี่ยนการ์ดหลัก',
  changePrimaryCard_des: 'ใช้เมื่อการ์ดหลักหายหรือเสีย การ์ดสำรองในชุดเดียวกันจะมาแทนที่',
  changePrimaryCard_step_1: 'เตรียมรหัสผ่านการ์ดไว้ใกล้มือ',
  changePrimaryCard_step_2: 'แนบการ์ดสำรองกับโทรศัพท์ วอลเล็ต ชื่อ และที่อยู่ของคุณจะยังเหมือนเดิม',
  changePrimaryCard_des_firmware: 'เฟิร์มแวร์ของการ์ดหลัก %{cardId} เก่าแล้ว ถ้ายังมีการ์ดใบนี้อยู่ ให้อัปเดตก่อน',
  changePrimaryCard_btn_firmware: 'อัปเดตการ์ด',
  changePrimaryCard_des_inputPassword: 'ตัวเลขแปดหลักที่การ์ดทุกใบในชุดของคุณใช้ร่วมกัน',
  tapCard_title: 'เตรียมการ์ดสำรองไว้',
  changePrimaryCard_des_tapBackupCard: 'การ์ดใบนี้จะเป็นการ์ดหลักใบใหม่ของคุณ',
  btn_startScan: 'เริ่ม',
  cmm_change_success: 'เปลี่ยนแล้ว',
  changePrimaryCard_title_changed: '%{cardId} เป็นการ์ดหลักของคุณแล้ว',
  changePrimaryCard_des_changed:
    'การ์ดใบเดิมยังเปิดวอลเล็ตของคุณได้ ถ้ายังมีอยู่ ให้เก็บไว้เป็นการ์ดสำรอง ถ้าหาย ให้เพิ่มการ์ดสำรองใบใหม่ แต่ถ้าถูกขโมย ให้ย้ายเหรียญของคุณไปยังวอลเล็ตใหม่',

  resetCard_title_checkCard: 'ต้องการรีเซ็ตการ์ดใบไหน',
  btn_check: 'เริ่ม',
  resetCard_title_checkList: 'ก่อนรีเซ็ต %{cardId}',
  resetCard_con_des_makeSureHaveBackup:
    'ตรวจสอบให้แน่ใจว่าคุณมีวลีกู้คืนของวอลเล็ตนี้ หรือมีการ์ดอีกใบที่มีวอลเล็ตนี้ หากไม่มีทั้งสองอย่าง ทุกอย่างในวอลเล็ตและสิ่งที่ส่งมายังที่อยู่ของวอลเล็ตในภายหลังจะสูญหาย ถ้าไม่แน่ใจ ให้ย้ายทุกอย่างไปยังวอลเล็ตอื่นก่อน',
  resetCard_con_des_bankAccount: 'ถ้าคุณจะไม่กู้คืนวอลเล็ตนี้ ให้เปลี่ยนปลายทางของเงินฝากจากธนาคารก่อนมีเงินเข้าครั้งถัดไป',
  resetCard_con_des_seedWillClear: 'วอลเล็ตและการจับคู่กับโทรศัพท์ทุกเครื่องจะถูกลบออกจากการ์ด',
  resetCard_con_des_appWillClear: 'วอลเล็ตนี้จะถูกลบออกจากโทรศัพท์เครื่องนี้ด้วย รวมถึงประวัติและชื่อที่ตั้งไว้',
  resetCardAlert_des_resetCardDes: 'ข้อมูลทั้งหมดในการ์ดจะถูกลบถาวร',
};

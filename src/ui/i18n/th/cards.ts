/*
 * Collects the Thai messages shown while the phone talks to a card, by Bluetooth or by NFC, and
 * when that contact fails. It first tells the user what to do with the card, then explains
 * interruptions, lost pairing, empty cards, outdated firmware and cards that don't belong to the
 * task. Several situations have one text for a single card and another for a card in a set,
 * because with a set the user can simply pick up another card instead of pairing or recovering.
 */
import type { cards as english } from '../en/cards';

/**
 * `nfc_des_connecting_named` asks for one particular card, while `nfc_des_connecting_set` also
 * accepts others from its set. After an interrupted tap, `%{signedCount}` of 2 and `%{totalCount}`
 * of 5 read as two of five signatures obtained, and the next tap does the remaining three.
 * `enterSeed_error_invalid` is about the card password, not a recovery phrase; its limit of five
 * is fixed in the text and has to agree with the five wrong tries named in
 * `change_card_failed_freeze`. `pls_update_firmware_kept` differs from `pls_update_firmware` by
 * telling the user that the card's data is still there.
 */
export const cards: Record<keyof typeof english, string> = {
  cmm_connectCardRequest: 'เปิดการ์ดของคุณ',
  cmm_cardSerial: 'หมายเลขการ์ด',
  cmm_connectRequest: 'วางการ์ดไว้ใกล้โทรศัพท์เครื่องนี้จนกว่าจะเชื่อมต่อเสร็จ',
  hintPressingCard_pleasePressText: 'กดปุ่มบนการ์ดของคุณ',
  title_confirm: 'ยืนยันบนการ์ด',
  cancel: 'ยกเลิก',

  bleConnect_title_failed: 'การ์ดของคุณไม่ตอบสนอง',
  bleConnect_des_failed: 'ตรวจสอบว่าเปิดและชาร์จการ์ดแล้ว และการ์ดอยู่ใกล้โทรศัพท์เครื่องนี้ จากนั้นลองอีกครั้ง',

  bleConnect_title_refused: 'การ์ดของคุณปฏิเสธ',
  bleConnect_des_refused: 'การ์ดตอบกลับด้วยรหัส %{code} ให้ปิดแล้วเปิดการ์ดใหม่ จากนั้นลองอีกครั้ง',

  nfc_title_connecting: 'แนบการ์ดกับโทรศัพท์',
  nfc_des_connecting: 'วางการ์ดแนบกับด้านหลังโทรศัพท์ แล้วค้างไว้',
  nfc_des_connecting_named: 'หยิบการ์ด %{cardId} แล้ววางแนบกับด้านหลังโทรศัพท์',
  nfc_title_waiting: 'รอสักครู่',
  nfc_des_preparing: 'กำลังสอบถามเครือข่ายก่อน จากนั้นการ์ดของคุณจะลงนาม',
  nfc_des_waiting: 'ตัวอ่านกำลังปิดการเชื่อมต่อครั้งก่อน',
  nfc_des_connecting_set: 'หยิบการ์ด %{cardId} หรือใบอื่นในชุดเดียวกัน แล้ววางแนบกับด้านหลังโทรศัพท์',
  tappingCard_des: 'ค้างไว้อย่างนั้น',
  nfc_title_off: 'NFC ปิดอยู่',
  nfc_des_off: 'โทรศัพท์ของคุณต้องใช้ NFC เพื่อติดต่อการ์ด เปิดได้ในการตั้งค่า',
  nfc_title_failed: 'ทำรายการไม่สำเร็จ',
  nfc_errorSessionBusy: 'โทรศัพท์เครื่องนี้ยังทำงานกับการ์ดอีกใบอยู่ ลองอีกครั้งในอีกสักครู่',
  cardError_title_senseInterrupted: 'การ์ดหลุดไปก่อนเสร็จ',
  cardError_senseInterrupted: 'แนบการ์ดกับโทรศัพท์อีกครั้ง และค้างไว้จนกว่าหน้าต่างนี้จะปิด',
  cardError_des_senseInterruptedWithProgress:
    'การ์ดหลุดไปก่อนเสร็จ ได้ลายเซ็นแล้ว %{signedCount} จาก %{totalCount} รายการ แนบการ์ดกับโทรศัพท์อีกครั้งเพื่อทำส่วนที่เหลือ',

  cmm_softwareWallet: 'วอลเล็ตในโทรศัพท์',
  lostPairing_title: 'ไม่ได้จับคู่กับเครื่องนี้',
  lostPairing_des: 'เหรียญของคุณใน %{cards} ปลอดภัย จับคู่อีกครั้งเพื่อใช้งาน',
  lostPairing_des_set: '%{cards} ไม่รู้จักโทรศัพท์เครื่องนี้ ให้ใช้การ์ดใบอื่นในชุดของคุณ',
  emptyCard_title: 'การ์ดใบนี้ว่างเปล่า',
  emptyCard_btn: 'กู้คืน',
  emptyCard_des_set: '%{cardId} ไม่มีวอลเล็ต ให้ใช้การ์ดใบอื่นในชุดของคุณ',
  emptyCard_des: '%{cardId} ไม่มีวอลเล็ต เหรียญของคุณปลอดภัย กู้คืนวอลเล็ตลงในการ์ดเพื่อใช้งาน',
  tv_warning_firmware_update_required: 'การ์ดของคุณต้องอัปเดต',
  dialog_msg_firmware_update_required: 'เฟิร์มแวร์ของการ์ดเก่าเกินไปสำหรับรายการนี้ การอัปเดตใช้เวลาไม่กี่นาที',
  pls_update_firmware: 'การ์ดจะใช้งานไม่ได้จนกว่าจะอัปเดต ถ้าคุณมีวลีกู้คืน ให้เตรียมไว้ใกล้มือ',
  pls_update_firmware_kept:
    'การอัปเดตครั้งก่อนหยุดกลางคัน ข้อมูลในการ์ดยังอยู่ และจะกลับมาใช้ได้เมื่ออัปเดตเสร็จ',

  cardErrorCreateWallet_des: 'การ์ดใบนี้จับคู่กับโทรศัพท์อีกเครื่องอยู่แล้ว',
  cardErrorCreateWallet_title: 'การ์ดใบนี้มีการใช้งานอยู่',
  cardErrorCreateWallet_des_choices: 'เปิดวอลเล็ตที่อยู่ในการ์ด หรือรีเซ็ตการ์ดเพื่อใส่วอลเล็ตใหม่',
  cardErrorCreateWallet_des_reset: 'ใช้การ์ดเปล่า หรือรีเซ็ตการ์ดใบนี้',
  cardErrorCreateWallet_con_desc_resetCard:
    'วอลเล็ตและการจับคู่ในการ์ดจะถูกลบ มีเพียงวลีกู้คืนหรือการ์ดใบอื่นในชุดเดียวกันเท่านั้นที่นำวอลเล็ตกลับมาได้',
  cardErrorCreateWallet_con_title_resetCard: 'รีเซ็ตการ์ดใบนี้ไหม',
  enableCard_error_cardIdWrong: 'ใบนี้เป็นการ์ดใบอื่น ให้แนบการ์ด %{cardId} กับโทรศัพท์',
  enableCard_error_empty: 'การ์ดใบนี้ยังไม่มีวอลเล็ต',
  enableCard_error_unknown: 'ใบนี้ไม่ใช่การ์ด Quendalion Ro หรือเป็นรุ่นที่เก่าเกินไปสำหรับแอปนี้',
  enableCard_error_duplicate: 'คุณเพิ่งเพิ่มการ์ดใบนี้ไป ให้ใช้ใบถัดไป',
  enterSeed_error_invalid: 'รหัสผ่านการ์ดไม่ถูกต้อง ใส่ไปแล้ว %{amount} จาก 5 ครั้ง',
  change_card_failed_freeze:
    'การ์ดใบนี้ไม่รับโทรศัพท์เครื่องใหม่ เพราะใส่รหัสผ่านผิดครบห้าครั้ง ให้ตั้งรหัสผ่านใหม่จากโทรศัพท์ที่การ์ดรู้จัก หรือเปิดวอลเล็ตด้วยการ์ดใบอื่นในชุดหรือด้วยวลีกู้คืน',
  changeCard_error_cardIsUnsuitable: 'การ์ดใบนี้มีวอลเล็ตอื่น ให้ใช้การ์ดในชุดที่มีวอลเล็ตนี้อยู่',
  cardOfOtherSet_error: 'การ์ดใบนี้มีวอลเล็ตอื่น ให้ใช้การ์ด %{cardId} หรือใบอื่นในชุดเดียวกัน',
  changeCard_error_isMainCard: 'ใบนี้เป็นการ์ดหลักของคุณอยู่แล้ว',
  addBackupCard_error_isMainCard: 'ใบนี้คือการ์ดหลักของคุณ ให้ใช้การ์ดสำรอง',
};

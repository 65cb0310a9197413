/*
 * Holds the Thai text for receiving coins: showing and copying an address, adding, renaming and
 * hiding addresses, preparing an XRP Ledger address for tokens, and scanning codes. Warnings cover
 * the ways coins can be lost or go unnoticed, such as using the wrong network, sending to an
 * address whose wallet is unavailable, or sending to a hidden address. Limits on empty and visible
 * addresses explain why another one cannot be added or shown.
 */
import type { receive as english } from '../en/receive';

/**
 * receive_des_onlyThisCoin is stricter than receive_des_onlyThisNetwork because it restricts the
 * coin as well as the network. Hidden addresses are left out of totals and history, so coins
 * arriving there go unseen. The trust line explanation exists twice with different placeholders,
 * symbol and tokenSymbol, and the second adds a Markdown heading; edit both but do not swap the
 * names. xtzReveal_btn_reveal carries the label for adding a trust line. With max 5, the limit
 * message says at most 5 addresses can be shown and one must be hidden first.
 */
export const receive: Record<keyof typeof english, string> = {
  receive: 'รับ',
  receive_title: 'รับ %{symbol}',
  receive_btn_copy: 'คัดลอกที่อยู่',
  receive_label_code: 'ที่อยู่ในรูปแบบโค้ด',
  receive_des_lostPairing: 'ที่อยู่นี้เป็นของวอลเล็ต “%{wallet}” ซึ่งตอนนี้โทรศัพท์เครื่องนี้ใช้ไม่ได้ กู้กลับมาก่อนรับเหรียญที่นั่น',
  receive_des_hidden: 'ที่อยู่นี้ซ่อนอยู่ สิ่งที่เข้ามาที่นี่จะไม่แสดง',
  receive_btn_showHidden: 'แสดง',
  receive_des_allHidden: 'ที่อยู่ทั้งหมดของเหรียญนี้ซ่อนอยู่ ยอดจึงไม่แสดง',
  receive_des_lostAddresses: 'โทรศัพท์เครื่องนี้ทำที่อยู่ของเหรียญนี้หาย เหรียญของคุณยังปลอดภัย',
  receive_btn_restoreAddresses: 'กู้คืน',
  receive_des_onlyThisNetwork: 'ส่งมายังที่อยู่นี้ผ่านเครือข่าย %{network} เท่านั้น สิ่งที่ส่งผ่านทางอื่นอาจสูญหาย',
  receive_des_onlyThisCoin: 'ส่งเฉพาะ %{symbol} มายังที่อยู่นี้ผ่านเครือข่าย %{network} เท่านั้น สิ่งอื่นที่ส่งมาอาจสูญหาย',
  receive_des_noMemo: 'ไม่ต้องใช้ Tag หรือ Memo',

  fe_2_title_addresslist: 'ที่อยู่',
  receive_des_hiddenAddresses: 'ที่อยู่ที่ซ่อนไว้จะไม่นับในยอดรวมและประวัติของคุณ',
  receive_des_olderAddress: 'ถ้าศูนย์ซื้อขายคริปโตไม่รับที่อยู่นี้ ให้ใช้ที่อยู่ Bitcoin SegWit แทน',
  receive_btn_addAddress: 'เพิ่มที่อยู่',
  receive_btn_rename: 'เปลี่ยนชื่อ %{label}',
  receive_btn_show: 'แสดง %{label}',
  receive_btn_hide: 'ซ่อน %{label}',
  receive_title_rename: 'ตั้งชื่อที่อยู่นี้',
  receive_label_name: 'ชื่อ',
  receive_con_title_addNewAddress: 'เพิ่มอีกที่อยู่หนึ่งไหม',
  receive_con_des_addNewAddress:
    'สิ่งที่ส่งไปยังที่อยู่ใหม่ผ่านเครือข่ายนี้จะเข้าวอลเล็ตนี้เช่นกัน ถ้าใช้ที่อยู่ใหม่กับเครือข่าย โทรศัพท์ หรือการ์ดอื่น ให้เพิ่มที่นั่นด้วย ที่อยู่เดิมยังใช้ได้ตามปกติ',
  receive_error_unsupportAddingAddress: 'วอลเล็ตนี้เพิ่มที่อยู่ %{blockchain} อีกไม่ได้',
  selectAddress_dialog_des_canNotAddAddress:
    'คุณยังมีที่อยู่ว่างสองรายการ ให้ใช้รายการใดรายการหนึ่ง หรือซ่อนรายการที่จะไม่มีใครส่งเหรียญเข้ามา เพราะสิ่งที่เข้าที่อยู่ที่ซ่อนไว้จะไม่แสดง',
  selectAddress_dialog_des_canNotShowZeroBalanceAddress: 'มีที่อยู่ว่างแสดงอยู่สองรายการแล้ว ให้ซ่อนหนึ่งรายการก่อน',
  selectAddress_dialog_des_addressLimitReached: 'แสดงได้ไม่เกิน %{max} ที่อยู่ ให้ซ่อนหนึ่งรายการก่อน',

  receive_trustLine_title: 'ที่อยู่นี้ยังรับ %{symbol} ไม่ได้',
  receive_trustLine_des:
    'ที่อยู่บน XRP Ledger ต้องมี Trust line ก่อน จึงจะรับ %{symbol} ได้ การเพิ่ม Trust line มีค่าธรรมเนียมเล็กน้อย และ XRP Ledger จะกัน XRP ส่วนหนึ่งไว้เป็นเงินสำรองจนกว่าคุณจะนำ Trust line ออก',
  receive_trustLine_des_notYet:
    'ที่อยู่นี้ต้องมี Trust line บน XRP Ledger ก่อน ซึ่งยังเพิ่มที่นี่ไม่ได้ อย่าส่ง %{symbol} มายังที่อยู่นี้',
  receive_trustLine_btn_remove: 'นำ Trust line ออก',
  tokenPage_xrpToken_trustSet_modal_text:
    '# ที่อยู่นี้ยังรับ %{tokenSymbol} ไม่ได้\n\nที่อยู่บน XRP Ledger ต้องมี Trust line ก่อน จึงจะรับ %{tokenSymbol} ได้ การเพิ่ม Trust line มีค่าธรรมเนียมเล็กน้อย และ XRP Ledger จะกัน XRP ส่วนหนึ่งไว้เป็นเงินสำรองจนกว่าคุณจะนำ Trust line ออก',
  xtzReveal_btn_reveal: 'เพิ่ม Trust line',
  xrpl_insufficientActivationBalance_modal_des:
    'ที่อยู่นี้ต้องมีอย่างน้อย %{amount} XRP จึงจะถือ %{symbol} ได้ เพราะ XRP Ledger กันส่วนนี้ไว้เป็นเงินสำรอง ให้ส่ง XRP เข้ามาก่อน',

  scan_title: 'สแกนโค้ด',
  scan_des: 'หันกล้องไปที่โค้ดของที่อยู่ ถ้าไม่เห็นภาพ ให้อนุญาตการใช้กล้องในการตั้งค่าโทรศัพท์ของคุณ',
  scan_btn_picture: 'เลือกรูปภาพของโค้ด',
  scan_label_text: 'หรือใส่ข้อความในโค้ด',
  scan_btn_take: 'ใช้ค่านี้',
  scan_error_noCode: 'ไม่พบโค้ดในรูปภาพนี้',
};

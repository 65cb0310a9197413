/*
 * Contains the Thai text for paying a merchant from the wallet, including identity questions asked
 * on the payment service's own page, expired quotes and failures. Much of the wording turns on
 * whether money may already have left, because that decides if the user should retry, wait or ask
 * the merchant.
 */
import type { pay as english } from '../en/pay';

/**
 * Do not merge the similar failures. wc_pay_error_other states that this phone paid nothing,
 * whereas wc_pay_error_sentBefore says a transaction already went out and the merchant must be
 * asked first; both end with reason. The SentBefore and signedBefore descriptions, like
 * wc_pay_error_unconfirmed, promise that pressing Next only contacts the merchant and does not pay
 * twice, so they quote that button's label. wc_pay_error_paymentNotSettled means money is moving
 * but unconfirmed.
 */
export const pay: Record<keyof typeof english, string> = {
  wc_pay_title: 'จ่าย',
  wc_pay_label_selectPaymentAddress: 'ไม่มีเหรียญที่ใช้จ่ายได้',
  wc_pay_des_noPaymentOptions: 'ร้านค้านี้ไม่รับเหรียญใดในวอลเล็ตของคุณ',
  wc_pay_btn_supportedNetworks: 'ดูเหรียญที่ใช้ได้',
  wc_pay_des_youWillPay: 'คุณจ่าย %{amount} %{symbol} และค่าธรรมเนียมเครือข่าย',
  wc_pay_error_information: 'หน้าเว็บไม่รับข้อมูลของคุณ ดูสาเหตุในหน้านั้น',
  wc_pay_error_mismatch: 'บริการรับชำระเงินขอสิ่งที่ต่างจากที่คุณเลือก จึงหยุดไว้ ไม่มีการจ่ายใดๆ จากโทรศัพท์เครื่องนี้',
  wc_pay_des_sentBefore: 'วอลเล็ตของคุณส่ง %{amount} %{symbol} ไปแล้ว กด “ถัดไป” เพื่อสอบถามร้านค้า จะไม่มีการจ่ายซ้ำ',
  wc_pay_des_signedBefore: 'คุณลงนามจ่าย %{amount} %{symbol} ไปแล้ว กด “ถัดไป” เพื่อสอบถามร้านค้า จะไม่มีการจ่ายซ้ำ',
  wc_pay_des_pleaseSelectPaymentAddress: 'เลือกว่าจะจ่ายด้วยอะไร',
  wc_pay_infoRequiredModal_title: 'ร้านค้าต้องใช้ข้อมูลของคุณ',
  wc_pay_infoRequiredModal_desc:
    'ถ้าจ่ายด้วยวิธีนี้ กฎหมายกำหนดให้ร้านค้าต้องทราบว่าคุณเป็นใคร บริการรับชำระเงินจะถามคุณบนหน้าเว็บของตนเอง และวอลเล็ตนี้จะไม่เห็นคำตอบของคุณ',
  wc_pay_btn_more: 'ดูเพิ่มเติม',
  wc_pay_title_information: 'ข้อมูลของคุณ',
  wc_pay_title_paid: 'จ่ายแล้ว',
  wc_pay_des_paid: 'จ่ายให้ %{name} แล้ว',

  wc_pay_error_activateOneEvmWallet: 'ต้องมีที่อยู่ Ethereum จึงจะจ่ายแบบนี้ได้ เพิ่ม Ethereum ในวอลเล็ตของคุณตอนนี้ไหม',
  wc_pay_error_quoteExpired: 'ราคานี้หมดเวลาแล้ว ขอราคาใหม่ไหม',
  wc_pay_btn_refreshQuote: 'ขอราคาใหม่',
  wc_pay_error_paymentNotSettled: 'เงินของคุณกำลังส่งไปและยังไม่ได้รับการยืนยัน อย่าจ่ายซ้ำ ให้สอบถามร้านค้าในอีกไม่กี่นาที',
  wc_pay_error_paymentTerminated:
    'บริการรับชำระเงินยุติรายการนี้แล้ว ถ้ามีเหรียญออกจากวอลเล็ตของคุณ ให้แสดงประวัติของคุณแก่ร้านค้า',
  wc_pay_error_unknownLink: 'ลิงก์ชำระเงินนี้ไม่ถูกต้องหรือหมดอายุแล้ว ขอลิงก์ใหม่จากร้านค้า',
  wc_pay_error_notAllowed: 'วอลเล็ตนี้จ่ายด้วยวิธีนี้ไม่ได้ ขอวิธีจ่ายอื่นจากร้านค้า',
  wc_pay_error_unconfirmed: 'ร้านค้ายังไม่ได้รับแจ้งว่าคุณจ่ายแล้ว กด “ถัดไป” อีกครั้งเพื่อแจ้ง จะไม่มีการจ่ายซ้ำ',
  wc_pay_error_sentBefore:
    'วอลเล็ตของคุณได้ส่งธุรกรรมสำหรับรายการนี้ไปแล้ว ก่อนจ่ายอีกครั้ง ให้สอบถามร้านค้าว่าได้รับหรือยัง สาเหตุที่ไม่สำเร็จครั้งนี้: %{reason}',
  wc_pay_error_other: 'ทำรายการไม่สำเร็จ และไม่มีการจ่ายใดๆ จากโทรศัพท์เครื่องนี้ สาเหตุ: %{reason}',
};

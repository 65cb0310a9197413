/*
 * Explains in Thai how to pay the network fee of a Tron token transfer, above all by renting
 * energy instead of burning TRX. A rental takes two signatures, first for the energy and then for
 * the transfer, and the transfer waits until the energy arrives. The other entries cover energy
 * that is late, never comes or was used up, and fees the balance can't cover.
 */
import type { energyRental as english } from '../en/energyRental';

/**
 * Messages about a stalled rental state what has happened to the money, so the user knows whether
 * trying again costs anything: `rentEnergy_error_noAnswer` promises no second payment, and
 * `rentEnergy_error_price` says nothing has been paid yet. `rentEnergy_des_gone` and
 * `rentEnergy_des_notEnough` both announce another payment, the first for replacing energy that
 * can't be used, the second for adding to energy still on its way. The quoted “เช่าพลังงาน”
 * repeats `payFee_subtitle_energyLease` and must change with it. Burn limits name TRX in the text,
 * so their `%{amount}` is a TRX figure.
 */
export const energyRental: Record<keyof typeof english, string> = {
  payFee_title: 'ค่าธรรมเนียมเครือข่าย',
  payFee_label_payWith: 'จ่ายด้วย',
  payFee_subtitle_energyLease: 'เช่าพลังงาน',
  payFee_des_savingAmount: 'ประหยัด %{amount} %{symbol}',
  payFee_des_alreadySavings: 'รวมค่าพลังงานแล้ว',
  payFee_des_energySufficientTryRental: 'ที่อยู่ของคุณมีพลังงานพอสำหรับรายการนี้อยู่แล้ว',
  payFee_subTitle_estimatedFee: 'ค่าธรรมเนียม',
  payFee_des_without: 'ถ้าไม่เช่า: %{fee}',
  rentEnergy_des_twoSignatures: 'คุณต้องลงนามสองครั้ง ครั้งแรกสำหรับพลังงาน ครั้งที่สองสำหรับการโอน',
  rentEnergy_con_des_txHint: 'รายการนี้เป็นการจ่ายค่าพลังงาน การโอนของคุณเป็นรายการถัดไป และต้องยืนยันแยกกัน',
  rentEnergy_des_firstLimit: 'ถ้าพลังงานมาไม่ทัน รายการนี้จะเผา TRX แทน ไม่เกิน %{amount} TRX',
  rentEnergy_des_renewed: 'ข้อเสนอแรกหมดเวลาก่อนจ่าย นี่คือข้อเสนอใหม่ การโอนของคุณลงนามไว้แล้ว',
  rentEnergy_des_gone:
    'พลังงานที่คุณจ่ายไว้ก่อนหน้านี้ใช้ไม่ได้ เพราะส่งมาไม่ถึง ถูกการโอนอื่นใช้ไป หรือหมดเวลาแล้ว รายการนี้เป็นการจ่ายค่าพลังงานใหม่ การโอนของคุณเป็นรายการถัดไป',
  rentEnergy_des_notEnough:
    'พลังงานที่คุณจ่ายไว้ยังไม่มา และไม่พอสำหรับการโอนนี้ รายการนี้เป็นการจ่ายค่าพลังงานเพิ่ม การโอนของคุณเป็นรายการถัดไป',
  rentEnergy_des_waiting: 'กำลังรอพลังงาน การโอนของคุณจะส่งทันทีหลังจากนั้น เปิดแอปไว้',
  rentEnergy_des_late: 'พลังงานยังไม่มา และการโอนของคุณยังไม่ได้ส่ง',
  rentEnergy_des_never: 'บริการหาพลังงานให้คุณไม่ได้ และการโอนของคุณยังไม่ได้ส่ง',
  rentEnergy_des_sendWithout: 'ถ้าไม่มีพลังงาน จะเผา TRX แทน ไม่เกิน %{amount} TRX',
  rentEnergy_btn_wait: 'รอต่อ',
  rentEnergy_btn_sendWithout: 'ส่งโดยไม่ใช้พลังงาน',
  rentEnergy_con_des_maintenance: 'ตอนนี้เช่าพลังงานไม่ได้ ค่าธรรมเนียมจะเผาเป็น TRX ตามปกติ',
  rentEnergy_payFeeModal_title: 'จ่ายค่าธรรมเนียมด้วย',
  rentEnergy_payFeeModal_balance: 'คุณมี %{amount}',
  rentEnergy_payFeeModal_add: 'เพิ่มในวอลเล็ตของคุณ',
  rentEnergy_helpModal_title: 'พลังงานคืออะไร',
  rentEnergy_helpModal_content:
    'โทเค็นบน Tron ย้ายได้ด้วยสัญญา ซึ่งต้องใช้พลังงาน ที่อยู่ที่ไม่มีพลังงานจะเผา TRX แทน การเช่าพลังงานสำหรับการโอนหนึ่งครั้งมักเสียน้อยกว่า <a>ดูเพิ่มเติม</a>',
  rentEnergy_learnMore_url: 'https://developers.tron.network/docs/resource-model',
  sk_3_con_des_balanceNotEnough:
    'ที่อยู่นี้มี %{symbol} ไม่ถึง %{fee} %{symbol} ที่ต้องใช้เป็นค่าธรรมเนียม ให้จ่ายด้วยเหรียญอื่น หรือเติมเพิ่ม',
  rentEnergy_error_onTop:
    'ต้องจ่ายค่าธรรมเนียม %{fee} %{symbol} เพิ่มจากจำนวนที่ส่ง ให้ส่งน้อยลง หรือจ่ายค่าธรรมเนียมด้วยเหรียญอื่น',
  send_address_blacklisted: 'ผู้ออก %{tokenName} ไม่ให้ย้ายโทเค็นนี้ออกจากที่อยู่นี้',
  rentEnergy_error_noAnswer: 'ไม่มีการตอบกลับ กด “ถัดไป” เพื่อลองอีกครั้ง จะไม่มีการจ่ายซ้ำ',
  rentEnergy_error_price: 'ตอนนี้พลังงานราคาสูงขึ้น ยังไม่มีการจ่ายใดๆ ราคาใหม่อยู่ในหน้านี้ ถ้ายอมรับ ให้กด “ถัดไป” อีกครั้ง',
  rentEnergy_error_order:
    'ตอนนี้เช่าพลังงานไม่ได้ และการโอนของคุณยังไม่ได้ส่ง ลองอีกครั้ง หรือจ่ายค่าธรรมเนียมด้วย TRX โดยปิด “เช่าพลังงาน”',
};

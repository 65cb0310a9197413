/*
 * Supplies the Thai text for using a card with a wallet on a second phone through QR codes. The
 * account is shown once, then for each request this phone scans a code, the card signs, and the
 * other wallet scans the answer.
 */
import type { qrLink as english } from '../en/qrLink';

/**
 * wallet names the app on the other phone throughout. The signed message must keep saying that the
 * transaction is sent from there, since this phone only returns a signature. With num 60, progress
 * reads 60%.
 */
export const qrLink: Record<keyof typeof english, string> = {
  qrLink_des_main: '%{wallet} บนโทรศัพท์อีกเครื่องแสดงสิ่งที่อยู่ในการ์ดของคุณ และขอให้การ์ดลงนามได้ คีย์ของคุณไม่มีวันออกจากการ์ด',
  qrLink_des_onlyUvo: 'ใช้ได้กับการ์ด Uvo และการ์ด Ro เท่านั้น',
  qrLink_title_sync: 'แสดงบัญชีของคุณ',
  qrLink_des_sync: 'ทำครั้งเดียว เพื่อให้ %{wallet} รู้จักบัญชีนี้',
  qrLink_des_syncCode: 'ใน %{wallet} ให้เชื่อมต่อฮาร์ดแวร์วอลเล็ตด้วยคิวอาร์โค้ด แล้วสแกนโค้ดนี้',
  qrLink_label_first: 'ที่อยู่แรกที่จะเห็นที่นั่น',
  qrLink_error_noAccount: 'เพิ่ม Ethereum หรือเหรียญ EVM อื่นในวอลเล็ตของคุณก่อน',
  qrLink_title_scan: 'สแกนคำขอ',
  qrLink_des_scan: 'ทุกครั้งที่ %{wallet} แสดงโค้ดให้ลงนาม',
  qrLink_des_scanning: 'หันกล้องไปที่โค้ดที่ %{wallet} แสดง และค้างไว้จนกว่าจะอ่านเสร็จ',
  qrLink_des_progress: 'อ่านแล้ว %{num}% ให้โค้ดอยู่ในกรอบต่อไป',
  qrLink_error_unknown: 'นี่ไม่ใช่คำขอสำหรับการ์ดใบนี้ ให้สแกนโค้ดที่ขอลายเซ็น',
  qrLink_error_other: 'ลงนามคำขอนี้ที่นี่ไม่ได้ สาเหตุ: %{reason}',
  qrLink_title_signed: 'ลงนามแล้ว',
  qrLink_des_signed: 'สแกนโค้ดนี้ด้วย %{wallet} ธุรกรรมจะส่งจากที่นั่น ไม่ได้ส่งจากที่นี่',
  qrLink_title_help: 'โทรศัพท์สองเครื่อง การ์ดใบเดียว',
  qrLink_des_help:
    'เริ่มด้วยการแสดงบัญชีของคุณให้ %{wallet} เมื่อคุณส่งเหรียญจากที่นั่น จะมีโค้ดแสดงขึ้น ให้สแกนโค้ดที่นี่ ลงนามด้วยการ์ดของคุณ แล้วให้ %{wallet} สแกนคำตอบ',
};

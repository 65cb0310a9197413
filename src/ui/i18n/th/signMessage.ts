/*
 * Holds the Thai text for signing a message: the form, an explanation of what a signature is for,
 * and the result with signature and public key.
 */
import type { signMessage as english } from '../en/signMessage';

/**
 * Some keys say less than their text. `cmm_success` reads "signed", not a general success, and
 * `signMessage_con_detail_enterDate` asks for the message, not a date.
 */
export const signMessage: Record<keyof typeof english, string> = {
  signMessage_title: 'ลงนามข้อความ',
  signMessage_con_title_address: 'ที่อยู่ที่ลงนาม',
  signMessage_con_title_data: 'ข้อความ',
  signMessage_con_detail_enterDate: 'เขียนหรือวางข้อความที่ต้องการลงนาม',
  signMessageDescription_title: 'ลายเซ็นมีไว้ทำอะไร',
  signMessageDescription_con:
    'ใช้พิสูจน์ว่าที่อยู่นี้เป็นของคุณ ไม่มีการส่งเหรียญ และไม่มีการจ่ายเงิน ลงนามเฉพาะสิ่งที่คุณเข้าใจ เพราะผู้อื่นอาจใช้เป็นหลักฐานผูกมัดคุณได้',
  cmm_success: 'ลงนามแล้ว',
  tokenPage_con_signMessage: 'ลายเซ็น',
  signVerifiedSuccess_title_key: 'คีย์สาธารณะ',
  tokenPage_btn_signMessage: 'ลงนามข้อความ',
};

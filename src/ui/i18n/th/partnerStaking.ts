/*
 * Carries the Thai text shared by staking screens: choosing an address, agreeing to terms,
 * authorizing, depositing, and following a transfer that has not appeared yet. Authorization comes
 * before the deposit because the signature lets the partner send LBTC and deduct its fee from it.
 */
import type { partnerStaking as english } from '../en/partnerStaking';

/**
 * The anchor tags in sk_agreeTerms_text mark the clickable words and must stay paired. In
 * sk_error_least the amount comes before the symbol, so 0.01 and ETH read as 0.01 ETH.
 * sk_error_notSeen says the total still includes the unseen transfer.
 */
export const partnerStaking: Record<keyof typeof english, string> = {
  sk_apy: 'APY',
  sk_btn_startToEarn: 'เริ่มรับผลตอบแทน',
  cmm_minStakeAmount: 'ขั้นต่ำ',
  sk_waitingTime: 'กลับเข้าวอลเล็ตของคุณ',
  cmm_faq: 'คำถาม',
  cmm_coinNameAddress: 'ที่อยู่ %{coinName}',
  cmm_addr: 'ที่อยู่',
  sk_txHash: 'รหัสธุรกรรม',
  cmm_staked: 'ได้ผลตอบแทน',

  sk_selectAddress_title: 'เลือกที่อยู่',
  sk_selectAddress_error_needAddCoin: 'ยังไม่มี %{symbol} ในวอลเล็ตของคุณ',
  sk_selectAddress_btn_addCoin: 'เพิ่ม %{symbol}',
  sk_selectAddress_error_balanceNotEnough: 'ที่อยู่นี้ไม่มียอดคงเหลือ',
  sk_agreeTerms_text: 'ฉันยอมรับ<a>ข้อกำหนดการใช้งาน</a>',
  cmm_terms_title: 'ข้อกำหนดการใช้งาน %{symbol}',

  sk_addStake_des_authorizeStep: 'ให้สิทธิ์',
  sk_addStake_des_stakeStep: 'ฝาก',
  sk_con_title_authorize: 'ทำไมต้องให้สิทธิ์',
  sk_con_des_authorize: 'ลายเซ็นของคุณให้สิทธิ์พาร์ตเนอร์ส่ง LBTC ให้คุณ และหักค่าธรรมเนียมจาก LBTC นั้น',
  sk_0_button_title_addStake_btc: 'สเตก',

  sk_dopplerSelectAddress_des: 'คุณต้องการฝาก %{symbol} จากที่อยู่ใด',
  sk_preview_provider: 'ดูแลโดย',
  sk_preview_fee: 'ค่าธรรมเนียมเครือข่าย',
  sk_preview_time: 'ใช้เวลา',

  sk_amount: 'จำนวน',
  balance: 'ยอดคงเหลือ',
  sk_error_least: 'ขั้นต่ำคือ %{amount} %{symbol}',
  sk_error_balance: 'มากกว่ายอดที่มีอยู่',
  sk_error_inscriptions: 'ตอนนี้บอกไม่ได้ว่าเหรียญใดมี Inscription',

  sk_label_notSeen: 'ยังไม่พบ',
  sk_btn_lookAgain: 'ตรวจสอบอีกครั้ง',
  sk_des_notSeen: 'การโอนนี้ยังไม่แสดงในรายการ ตรวจสอบธุรกรรมก่อนโอนอีกครั้ง',
  sk_btn_forget: 'นำออกจากรายการนี้',
  sk_error_notSeen: 'ยังไม่แสดงในรายการ ระหว่างนี้ยอดรวมของคุณยังนับรวมอยู่',
};

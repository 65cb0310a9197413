/*
 * Gives Thai labels for a list of staking, lending and managed-yield offers, with empty and error
 * states.
 */
import type { earn as english } from '../en/earn';

/**
 * One day has its own text, `earn_day`, without a placeholder; for 21, `earn_days` reads "back in
 * 21 days", and `earn_anytime` covers offers with no wait.
 */
export const earn: Record<keyof typeof english, string> = {
  earn_title: 'ผลตอบแทน',
  earn_heading_staked: 'สเตกอยู่',
  earn_heading_offers: 'รับผลตอบแทนเพิ่ม',
  earn_apy_label: 'ต่อปี',
  earn_uvoOnly: 'ใช้ได้กับการ์ด Uvo หรือ Ro เท่านั้น',
  earn_error: 'ตอนนี้ใช้ไม่ได้',
  earn_reward: '+ %{amount}',
  earn_on: '%{provider} บน %{network}',
  earn_type_staking: 'สเตก',
  earn_type_lending: 'ปล่อยกู้',
  earn_type_managedYield: 'ผลตอบแทนแบบมีผู้จัดการ',
  earn_yours: 'ของคุณ: %{amount} %{symbol}',
  earn_day: 'ได้คืนภายในหนึ่งวัน',
  earn_days: 'ได้คืนใน %{days} วัน',
  earn_anytime: 'รับคืนได้ทุกเมื่อ',
  earn_empty_title: 'ตอนนี้ไม่มีข้อเสนอผลตอบแทน',
  earn_empty_des: 'แสดงข้อเสนอไม่ได้ ลองอีกครั้งในภายหลัง',
};

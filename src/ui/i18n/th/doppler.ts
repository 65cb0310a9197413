/*
 * Describes in Thai how to earn interest by depositing a coin with a partner. A deposit appears as
 * sent until the partner counts it, then as held by the partner; a withdrawal is requested, waits
 * some days and becomes ready to claim. Depositing and withdrawing happen on the partner's page,
 * while each step is signed in the wallet.
 */
import type { doppler as english } from '../en/doppler';

/**
 * Some answers quote labels from this same table: “ถอน” is the text of `sk_doppler_btn_withdraw`
 * and “ส่งแล้ว” that of `sk_doppler_label_sent`, so changing a label means changing its quotation
 * too. Questions and answers pair up by their final number. `sk_doppler_Intro_des` is Markdown:
 * the blank lines and `- [x]` markers form its checklist. `%{days}` appears both there and in the
 * withdrawal answer.
 */
export const doppler: Record<keyof typeof english, string> = {
  sk_stakingListScreen_title: 'รับผลตอบแทนจาก %{symbol}',
  sk_1_title_addStake: 'ฝาก',
  sk_btn_startToEarnXrp: 'เริ่มรับผลตอบแทน',
  sk_doppler_empty_title: 'ยังไม่มีการฝาก',
  sk_doppler_empty_des: '%{symbol} ของคุณได้ดอกเบี้ยตลอดเวลาที่ฝากไว้กับพาร์ตเนอร์',

  cmm_unstaked: 'ยังไม่พร้อม',
  cmm_claimable: 'พร้อมรับ',
  sk_doppler_label_sent: 'ส่งแล้ว',
  sk_doppler_subtitle_staked: 'อยู่กับพาร์ตเนอร์',
  sk_doppler_subtitle_unstaked: 'ถอน',
  sk_doppler_subtitle_claimable: 'พร้อมรับคืน',
  sk_doppler_subtitle_depositSent: 'ฝากแล้ว ยังไม่นับยอด',
  sk_doppler_subtitle_withdrawalSent: 'ถอน ยังไม่ดำเนินการ',
  sk_doppler_label_address: 'ที่อยู่',
  sk_doppler_label_daysLeft: 'เหลืออีก (วัน)',
  sk_doppler_btn_withdraw: 'ถอน',
  sk_doppler_btn_claim: 'รับคืน',

  sk_doppler_Intro_des:
    'พาร์ตเนอร์จะรับ %{symbol} ของคุณไปสร้างผลตอบแทน คุณฝากและถอนบนหน้าเว็บของพาร์ตเนอร์ และลงนามแต่ละขั้นที่นี่\n\n- [x] ถอนได้ทุกเมื่อ\n- [x] ใช้เวลาประมาณ %{days} วัน\n\nระหว่างที่ %{symbol} ของคุณอยู่กับพาร์ตเนอร์ คุณต้องไว้ใจให้พาร์ตเนอร์ดูแล',
  sk_doppler_faq_q_1: 'ฉันจะได้อะไร',
  sk_doppler_faq_a_1: 'ดอกเบี้ยเป็น %{symbol} อัตราเปลี่ยนแปลงได้ และไม่มีการรับประกัน',
  sk_doppler_faq_q_2: '%{symbol} ของฉันอยู่กับใคร',
  sk_doppler_faq_a_2: 'อยู่กับพาร์ตเนอร์ เหรียญจะออกจากวอลเล็ตของคุณเมื่อคุณฝาก',
  sk_doppler_faq_q_3: 'ฝากอย่างไร',
  sk_doppler_faq_a_3: 'เลือกที่อยู่ แล้วหน้าเว็บของพาร์ตเนอร์จะเปิดขึ้น เชื่อมต่อวอลเล็ตของคุณที่นั่นและใส่จำนวน',
  sk_doppler_faq_q_4: 'รับคืนอย่างไร',
  sk_doppler_faq_a_4:
    'กด “ถอน” แล้วส่งคำขอบนหน้าเว็บของพาร์ตเนอร์ หลังจากประมาณ %{days} วัน เหรียญจะพร้อม แล้วคุณรับคืนได้ที่หน้าเดิม',
  sk_doppler_faq_q_5: 'มีค่าใช้จ่ายเท่าไร',
  sk_doppler_faq_a_5: 'ค่าธรรมเนียมเครือข่ายของแต่ละขั้น ส่วนของพาร์ตเนอร์หักจากอัตราที่แสดงแล้ว',
  sk_doppler_faq_q_6: 'เงินฝากของฉันจะแสดงเมื่อไร',
  sk_doppler_faq_a_6: 'เมื่อพาร์ตเนอร์นับยอดแล้ว ก่อนหน้านั้นจะแสดงเป็น “ส่งแล้ว”',
  sk_doppler_faq_q_8: 'มีความเสี่ยงอะไรบ้าง',
  sk_doppler_faq_a_8: 'พาร์ตเนอร์อาจล้มละลาย ถูกแฮ็ก หรือถูกทางการสั่งปิด ให้ฝากเฉพาะจำนวนที่คุณยอมเสียได้',
};

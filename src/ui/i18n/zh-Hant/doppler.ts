/*
 * Explains in Traditional Chinese how a partner holds the user's coins for interest, with labels
 * for each stage from deposit to claim, then questions and answers.
 */
import type { doppler as english } from '../en/doppler';

/**
 * Answers quote other entries: 提領 repeats the withdraw button and 已轉出 the sent label, so change
 * them together. Questions and answers pair by number, which jumps from 6 to 8. The introduction's
 * line breaks and list marks are part of its layout.
 */
export const doppler: Record<keyof typeof english, string> = {
  sk_stakingListScreen_title: '%{symbol} 收益',
  sk_1_title_addStake: '存入',
  sk_btn_startToEarnXrp: '開始賺取收益',
  sk_doppler_empty_title: '還沒有存入資產',
  sk_doppler_empty_des: '合作夥伴持有你的 %{symbol} 期間，你會賺取利息。',

  cmm_unstaked: '尚不可領取',
  cmm_claimable: '可領取',
  sk_doppler_label_sent: '已轉出',
  sk_doppler_subtitle_staked: '由合作夥伴持有',
  sk_doppler_subtitle_unstaked: '提領',
  sk_doppler_subtitle_claimable: '可以領取了',
  sk_doppler_subtitle_depositSent: '存入，尚未計入',
  sk_doppler_subtitle_withdrawalSent: '提領，尚未處理',
  sk_doppler_label_address: '地址',
  sk_doppler_label_daysLeft: '剩餘天數',
  sk_doppler_btn_withdraw: '提領',
  sk_doppler_btn_claim: '領取',

  sk_doppler_Intro_des:
    '合作夥伴會收下你的 %{symbol} 並加以運用。存入和提領都在合作夥伴的網頁上進行，每一步都由你在這裡簽署。\n\n- [x] 隨時可以申請提領\n- [x] 約 %{days} 天後即可領取\n\n合作夥伴持有你的 %{symbol} 期間，你必須信任對方會妥善保管。',
  sk_doppler_faq_q_1: '我能賺到什麼？',
  sk_doppler_faq_a_1: '以 %{symbol} 支付的利息。利率會變動，並無保證。',
  sk_doppler_faq_q_2: '我的 %{symbol} 在誰手上？',
  sk_doppler_faq_a_2: '在合作夥伴手上。存入之後，就離開你的錢包了。',
  sk_doppler_faq_q_3: '如何存入？',
  sk_doppler_faq_a_3: '選擇一個地址，合作夥伴的網頁就會開啟：在那裡連接你的錢包，並輸入金額。',
  sk_doppler_faq_q_4: '如何取回？',
  sk_doppler_faq_a_4: '按「提領」，並在合作夥伴的網頁上提出申請。約 %{days} 天後就能在那裡領取。',
  sk_doppler_faq_q_5: '需要多少費用？',
  sk_doppler_faq_a_5: '每一步都要支付網路手續費。合作夥伴的分成已從利率中扣除。',
  sk_doppler_faq_q_6: '我存入的資產何時會顯示？',
  sk_doppler_faq_a_6: '合作夥伴計入之後就會顯示。在那之前會顯示為「已轉出」。',
  sk_doppler_faq_q_8: '可能出什麼問題？',
  sk_doppler_faq_a_8: '合作夥伴可能倒閉、遭駭客攻擊，或依法被勒令停業。只存入你能承受損失的金額。',
};

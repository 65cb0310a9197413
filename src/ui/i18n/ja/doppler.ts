/*
 * Provides Japanese text for a partner-run earning service: the empty state, the status of each
 * deposit or withdrawal, an introduction and a FAQ. Deposits and withdrawals happen on the
 * partner's page, so the texts here explain, show status and lead there.
 */
import type { doppler as english } from '../en/doppler';

/**
 * The introduction is Markdown: blank lines split paragraphs and "- [x]" marks list items, so both
 * must survive editing. It and sk_doppler_faq_a_4 take days and should get the same value. FAQ
 * keys pair by number, and 7 is absent, so a plain count cannot produce the keys.
 */
export const doppler: Record<keyof typeof english, string> = {
  sk_stakingListScreen_title: '%{symbol}の運用',
  sk_1_title_addStake: '預け入れ',
  sk_btn_startToEarnXrp: '運用を始める',
  sk_doppler_empty_title: 'まだ預け入れていません',
  sk_doppler_empty_des: '提携先に預けている間、%{symbol}に利息が付きます。',

  cmm_unstaked: '引き出し中',
  cmm_claimable: '受取可能',
  sk_doppler_label_sent: '送金済み',
  sk_doppler_subtitle_staked: '提携先に預け入れ中',
  sk_doppler_subtitle_unstaked: '引き出し',
  sk_doppler_subtitle_claimable: '受け取れます',
  sk_doppler_subtitle_depositSent: '預け入れ（未反映）',
  sk_doppler_subtitle_withdrawalSent: '引き出し（未反映）',
  sk_doppler_label_address: 'アドレス',
  sk_doppler_label_daysLeft: '残り日数',
  sk_doppler_btn_withdraw: '引き出し',
  sk_doppler_btn_claim: '受け取る',

  sk_doppler_Intro_des:
    '提携先が%{symbol}を預かり、運用します。預け入れと引き出しは提携先のページで行い、手順ごとにここで署名します。\n\n- [x] いつでも引き出しを申し込めます\n- [x] 約%{days}日で戻ります\n\n預けている間の%{symbol}の安全は、提携先にかかっています。',
  sk_doppler_faq_q_1: 'どんな収益がありますか？',
  sk_doppler_faq_a_1: '%{symbol}の利息です。利率は変動し、誰にも保証できません。',
  sk_doppler_faq_q_2: '%{symbol}は誰が持っていますか？',
  sk_doppler_faq_a_2: '提携先です。預け入れると、ウォレットから出ていきます。',
  sk_doppler_faq_q_3: '預け入れるには？',
  sk_doppler_faq_a_3:
    'アドレスを選ぶと、提携先のページが開きます。そこでウォレットを接続し、数量を指定してください。',
  sk_doppler_faq_q_4: '引き出すには？',
  sk_doppler_faq_a_4:
    '「引き出し」を押し、提携先のページで申し込みます。約%{days}日で準備ができるので、同じページで受け取ってください。',
  sk_doppler_faq_q_5: '費用はかかりますか？',
  sk_doppler_faq_a_5:
    '手順ごとにネットワーク手数料がかかります。表示の利率は、提携先の取り分を差し引いたものです。',
  sk_doppler_faq_q_6: '預け入れはいつ反映されますか？',
  sk_doppler_faq_a_6: '提携先で反映されると表示されます。それまでは「送金済み」と表示されます。',
  sk_doppler_faq_q_8: 'どんなリスクがありますか？',
  sk_doppler_faq_a_8:
    '提携先が破綻したり、ハッキングされたり、法律で業務を止められたりする可能性があります。なくなっても困らない分だけを預けてください。',
};

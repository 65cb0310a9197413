/*
 * Words a partner's earning service from deposit to claim. A deposit counts as sent until the
 * partner credits it; a withdrawal has to be requested, then waited for, and only then can it be
 * claimed. The steps are taken on the partner's page and signed in the wallet.
 */
import type { doppler as english } from '../en/doppler';

/**
 * Answers 4 and 6 quote the labels of sk_doppler_btn_withdraw and sk_doppler_label_sent, so they
 * have to change together. In the introduction, the lines with - [x] form a ticked list and need
 * their line breaks.
 */
export const doppler: Record<keyof typeof english, string> = {
  sk_stakingListScreen_title: '%{symbol} 赚币',
  sk_1_title_addStake: '存入',
  sk_btn_startToEarnXrp: '开始赚币',
  sk_doppler_empty_title: '还没有存入',
  sk_doppler_empty_des: '你的 %{symbol} 在合作方那里期间会赚取利息。',

  cmm_unstaked: '尚不可领取',
  cmm_claimable: '可领取',
  sk_doppler_label_sent: '已转出',
  sk_doppler_subtitle_staked: '在合作方那里',
  sk_doppler_subtitle_unstaked: '取出',
  sk_doppler_subtitle_claimable: '可以领取了',
  sk_doppler_subtitle_depositSent: '存入，尚未计入',
  sk_doppler_subtitle_withdrawalSent: '取出，尚未处理',
  sk_doppler_label_address: '地址',
  sk_doppler_label_daysLeft: '剩余天数',
  sk_doppler_btn_withdraw: '取出',
  sk_doppler_btn_claim: '领取',

  sk_doppler_Intro_des:
    '合作方接收你的 %{symbol} 并用它赚取收益。存入和取出都在合作方自己的页面上进行，每一步都在这里签名。\n\n- [x] 随时可以申请取出\n- [x] 约 %{days} 天后即可领取\n\n你的 %{symbol} 在合作方那里期间，它是否安全取决于合作方。',
  sk_doppler_faq_q_1: '我能赚到什么？',
  sk_doppler_faq_a_1: '以 %{symbol} 支付的利息。利率会变动，不作保证。',
  sk_doppler_faq_q_2: '我的 %{symbol} 在谁手里？',
  sk_doppler_faq_a_2: '在合作方手里。存入时，它就离开了你的钱包。',
  sk_doppler_faq_q_3: '怎样存入？',
  sk_doppler_faq_a_3: '选择一个地址，合作方的页面就会打开：在那里连接你的钱包，并填写数量。',
  sk_doppler_faq_q_4: '怎样取回？',
  sk_doppler_faq_a_4: '点按“取出”，并在合作方的页面上提出申请。约 %{days} 天后即可在那里领取。',
  sk_doppler_faq_q_5: '需要多少费用？',
  sk_doppler_faq_a_5: '每一步都需要网络费用。合作方的分成已从利率中扣除。',
  sk_doppler_faq_q_6: '存入的资产何时显示？',
  sk_doppler_faq_a_6: '合作方计入后就会显示。在此之前显示为“已转出”。',
  sk_doppler_faq_q_8: '可能出什么问题？',
  sk_doppler_faq_a_8: '合作方可能倒闭、遭黑客攻击或被依法关停。请只存入你损失得起的资产。',
};

/*
 * Words staking through a partner, from the choice of address and the terms to the amount and the
 * preview. Authorizing is explained because the signature also lets the partner take its fee out
 * of the LBTC it sends.
 */
import type { partnerStaking as english } from '../en/partnerStaking';

/**
 * The last group is for a payment that isn't listed yet. It keeps counting towards the total
 * meanwhile, and the person should look at the transaction before paying again.
 */
export const partnerStaking: Record<keyof typeof english, string> = {
  sk_apy: '年化收益率',
  sk_btn_startToEarn: '开始赚币',
  cmm_minStakeAmount: '最低数量',
  sk_waitingTime: '取回时间',
  cmm_faq: '常见问题',
  cmm_coinNameAddress: '%{coinName} 地址',
  cmm_addr: '地址',
  sk_txHash: '交易 ID',
  cmm_staked: '收益中',

  sk_selectAddress_title: '选择地址',
  sk_selectAddress_error_needAddCoin: '你的钱包中还没有 %{symbol}。',
  sk_selectAddress_btn_addCoin: '添加 %{symbol}',
  sk_selectAddress_error_balanceNotEnough: '此地址没有余额。',
  sk_agreeTerms_text: '我同意<a>使用条款</a>',
  cmm_terms_title: '%{symbol} 使用条款',

  sk_addStake_des_authorizeStep: '授权',
  sk_addStake_des_stakeStep: '存入',
  sk_con_title_authorize: '为什么要授权？',
  sk_con_des_authorize: '你的签名允许合作方向你发送 LBTC，并从中扣除服务费。',
  sk_0_button_title_addStake_btc: '质押',

  sk_dopplerSelectAddress_des: '你想从哪个地址存入 %{symbol}？',
  sk_preview_provider: '管理方',
  sk_preview_fee: '网络费用',
  sk_preview_time: '所需时间',

  sk_amount: '金额',
  balance: '余额',
  sk_error_least: '最低为 %{amount} %{symbol}。',
  sk_error_balance: '超过了现有余额。',
  sk_error_inscriptions: '目前无法分辨哪些币带有铭文。',

  sk_label_notSeen: '未查到',
  sk_btn_lookAgain: '再次查看',
  sk_des_notSeen: '这笔付款尚未列出。再次付款前，请先查看这笔交易。',
  sk_btn_forget: '从此列表移除',
  sk_error_notSeen: '仍未列出。在此之前，它会继续计入你的总额。',
};

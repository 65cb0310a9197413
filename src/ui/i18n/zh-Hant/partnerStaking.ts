/*
 * Gives the Traditional Chinese texts for staking through a partner: choosing an address, agreeing
 * to the terms, authorizing, depositing and following the payment. The last group is for a payment
 * that has not been listed yet.
 */
import type { partnerStaking as english } from '../en/partnerStaking';

/**
 * A payment that is not listed may still have gone through. That is why `sk_des_notSeen` sends the
 * user to the transaction before paying again, and `sk_error_notSeen` says that the payment goes
 * on counting towards the total. `sk_agreeTerms_text` marks its link with an `<a>` pair, which a
 * new wording has to keep.
 */
export const partnerStaking: Record<keyof typeof english, string> = {
  sk_apy: '年化收益率',
  sk_btn_startToEarn: '開始賺取收益',
  cmm_minStakeAmount: '最低金額',
  sk_waitingTime: '取回所需時間',
  cmm_faq: '常見問題',
  cmm_coinNameAddress: '%{coinName} 地址',
  cmm_addr: '地址',
  sk_txHash: '交易 ID',
  cmm_staked: '收益中',

  sk_selectAddress_title: '選擇地址',
  sk_selectAddress_error_needAddCoin: '%{symbol} 還沒加入你的錢包。',
  sk_selectAddress_btn_addCoin: '新增 %{symbol}',
  sk_selectAddress_error_balanceNotEnough: '此地址沒有餘額。',
  sk_agreeTerms_text: '我同意<a>使用條款</a>',
  cmm_terms_title: '%{symbol} 使用條款',

  sk_addStake_des_authorizeStep: '授權',
  sk_addStake_des_stakeStep: '存入',
  sk_con_title_authorize: '為什麼要授權？',
  sk_con_des_authorize: '你的簽名讓合作夥伴能轉給你 LBTC，並從中扣除服務費。',
  sk_0_button_title_addStake_btc: '質押',

  sk_dopplerSelectAddress_des: '你要從哪個地址存入 %{symbol}？',
  sk_preview_provider: '管理者',
  sk_preview_fee: '網路手續費',
  sk_preview_time: '所需時間',

  sk_amount: '金額',
  balance: '餘額',
  sk_error_least: '最低金額為 %{amount} %{symbol}。',
  sk_error_balance: '超過了現有的餘額。',
  sk_error_inscriptions: '目前無法分辨哪些款項帶有銘文。',

  sk_label_notSeen: '未偵測到',
  sk_btn_lookAgain: '重新查詢',
  sk_des_notSeen: '這筆付款尚未列出。再次付款之前，請先查看這筆交易。',
  sk_btn_forget: '從此清單移除',
  sk_error_notSeen: '仍未列出。在那之前，它會繼續計入你的總額。',
};

/*
 * Provides the Japanese wording for staking through a partner: choosing an address, accepting
 * terms, authorizing, depositing and following the stake afterwards. A payment that is not yet in
 * the list has its own texts, which ask the user to check the transaction before paying again and
 * keep the amount in the total until it appears.
 */
import type { partnerStaking as english } from '../en/partnerStaking';

/**
 * sk_error_least takes number and unit apart, so amount 0.01 with symbol BTC reads "最低数量は0.01
 * BTCです。"; putting the unit in amount as well would print it twice. The <a> pair in
 * sk_agreeTerms_text marks the part that acts as the terms link and must stay paired around the
 * translated words. sk_con_des_authorize names LBTC directly, so that explanation fits only that
 * token.
 */
export const partnerStaking: Record<keyof typeof english, string> = {
  sk_apy: '年率',
  sk_btn_startToEarn: '運用を始める',
  cmm_minStakeAmount: '最低数量',
  sk_waitingTime: 'ウォレットに戻るまで',
  cmm_faq: 'よくある質問',
  cmm_coinNameAddress: '%{coinName}アドレス',
  cmm_addr: 'アドレス',
  sk_txHash: '取引ID',
  cmm_staked: '運用中',

  sk_selectAddress_title: 'アドレスを選択',
  sk_selectAddress_error_needAddCoin: '%{symbol}はまだウォレットにありません。',
  sk_selectAddress_btn_addCoin: '%{symbol}を追加',
  sk_selectAddress_error_balanceNotEnough: 'このアドレスには残高がありません。',
  sk_agreeTerms_text: '<a>利用規約</a>に同意します',
  cmm_terms_title: '%{symbol}の利用規約',

  sk_addStake_des_authorizeStep: '許可',
  sk_addStake_des_stakeStep: '預け入れ',
  sk_con_title_authorize: '許可が必要な理由',
  sk_con_des_authorize: '署名すると、提携先がLBTCを送り、そこから手数料を差し引けるようになります。',
  sk_0_button_title_addStake_btc: 'ステーキング',

  sk_dopplerSelectAddress_des: 'どのアドレスから%{symbol}を預け入れますか？',
  sk_preview_provider: '運用者',
  sk_preview_fee: 'ネットワーク手数料',
  sk_preview_time: '所要時間',

  sk_amount: '数量',
  balance: '残高',
  sk_error_least: '最低数量は%{amount} %{symbol}です。',
  sk_error_balance: '残高を超えています。',
  sk_error_inscriptions: 'どのコインにインスクリプションが付いているか、今は確認できません。',

  sk_label_notSeen: '未確認',
  sk_btn_lookAgain: 'もう一度確認',
  sk_des_notSeen: 'この支払いは、まだリストにありません。もう一度支払う前に、取引を確認してください。',
  sk_btn_forget: 'このリストから削除',
  sk_error_notSeen: 'まだリストにありません。それまでは、合計に含めたままにします。',
};

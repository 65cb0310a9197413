/*
 * Describes in Japanese a shared USDC vault: introduction, FAQ, amounts, and the state of each
 * request. A deposit or withdrawal is first in progress, then either completes or expires. An
 * expired deposit is refunded and an expired withdrawal gives the shares back, which is why each
 * has its own title, explanation and button.
 */
import type { gauntlet as english } from '../en/gauntlet';

/**
 * The num placeholder is a number of hours and appears in the FAQ as well as in the status lines,
 * so those should receive matching values. In sk_gauntlet_empty_des the percent sign after apy is
 * literal: 5 reads as 約5%. The 1% in sk_gauntlet_con_des_minReceivedAmount is plain text and
 * follows no setting. FAQ answers quote 処理中 and 引き出し, which must match the status and button
 * labels here.
 */
export const gauntlet: Record<keyof typeof english, string> = {
  sk_gauntlet_Intro_des:
    'USDCを、Vault（共同の運用プール）に預けます。運用者が最も利回りの高い先に貸し出し、状況が変われば移します。\n\n- [x] いつでも引き出せます\n- [x] 収益はVaultに残り、さらに運用されます\n- [x] Vaultの持分は、自分のウォレットで保有します\n\n収益は日々変わります。Vaultが損失を出すこともあります。',
  sk_gauntlet_faq_q_1: '預け入れた分の運用はいつ始まりますか？',
  sk_gauntlet_faq_a_1:
    'Vaultが受け付けると始まります。通常は%{num}時間以内です。それまでは「処理中」と表示されます。',
  sk_gauntlet_faq_q_2: 'お金を引き出すには？',
  sk_gauntlet_faq_a_2:
    '「引き出し」を押して、数量を指定してください。通常は%{num}時間以内に、アドレスに戻ります。',
  sk_gauntlet_faq_q_3: 'リクエストの期限が切れたら？',
  sk_gauntlet_faq_a_3:
    '何も失われません。預け入れた分の払い戻しも、持分の取り戻しも、ここから1回の操作でできます。',
  sk_gauntlet_faq_q_4: '費用はかかりますか？',
  sk_gauntlet_faq_a_4:
    '手順ごとにネットワーク手数料がかかります。表示の利回りは、運用者の取り分を差し引いたものです。',
  sk_gauntlet_faq_q_5: 'どんなリスクがありますか？',
  sk_gauntlet_faq_a_5:
    'Vaultは他者が作ったプログラムで、他者に資金を貸し出します。どちらにも、問題が起きる可能性があります。なくなっても困らない分だけを預けてください。',
  sk_gauntlet_des_estimatedTime: '%{num}時間以内',
  sk_gauntlet_des_approveStep: '許可',
  sk_gauntlet_btn_approve: '先に許可する',
  sk_gauntlet_des_withdrawStep: '引き出し',
  sk_gauntlet_des_inVault: 'Vaultの残高',
  sk_1_title_addStake_btc: '預け入れ',
  sk_1_des_balance: '残高',
  sk_gauntlet_title_withdraw: '引き出し',
  sk_gauntlet_title_minReceivedAmount: '最低受取数量',
  sk_gauntlet_con_des_minReceivedAmount:
    'Vaultが支払うまでに、持分の価値が少し変わることがあります。この数量を下回る場合は支払われず、持分が戻ります。注文を執行する人は、最大1%を受け取ることがあります。',

  sk_gauntlet_error_closed: 'Vaultは今、預け入れを受け付けていません。',
  sk_gauntlet_empty_title: 'Vaultにはまだ何もありません',
  sk_gauntlet_empty_des: '%{network}の%{symbol}を預けると、年率約%{apy}%の収益が見込めます。',
  sk_gauntlet_con_des_processing: '処理中',
  sk_gauntlet_con_des_depositExpired: '期限切れ',
  sk_gauntlet_con_des_withdrawing: '引き出し中',
  sk_gauntlet_con_des_withdrawExpired: '期限切れ',
  sk_gauntlet_subtitle_staked: 'Vaultに預け入れ中',
  sk_gauntlet_subtitle_processing: '預け入れ（通常%{num}時間以内に完了）',
  sk_gauntlet_subtitle_depositExpired: 'Vaultが預け入れを受け付けませんでした',
  sk_gauntlet_subtitle_withdrawing: '引き出し（通常%{num}時間以内に完了）',
  sk_gauntlet_subtitle_withdrawExpired: 'Vaultが引き出しを支払いませんでした',
  sk_gauntlet_con_label_depositAddress: '預け入れ元',
  sk_gauntlet_con_label_withdrawAddress: '受取先',
  sk_gauntlet_con_btn_withdraw: '引き出し',
  sk_gauntlet_btn_getBack: '払い戻す',
  sk_gauntlet_con_btn_cancelWithdraw: '持分を取り戻す',
  sk_gauntlet_title_reclaimDeposit: '預け入れた分を払い戻しますか？',
  sk_gauntlet_des_reclaimDeposit: '預け入れ元のアドレスに戻ります。ネットワーク手数料がかかります。',
  sk_gauntlet_btn_reclaimDeposit: '払い戻す',
  sk_gauntlet_title_cancelWithdraw: '持分を取り戻しますか？',
  sk_gauntlet_des_cancelWithdraw: '持分がウォレットに戻り、運用が続きます。ネットワーク手数料がかかります。',
  sk_gauntlet_btn_cancelWithdraw: '持分を取り戻す',
};

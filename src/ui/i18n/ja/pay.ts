/*
 * Holds the Japanese wording for paying a shop from the wallet: choosing a coin, giving identity
 * details, confirming the amount and learning the outcome. The texts carefully separate payments
 * that never left the phone from those already signed, sent or awaiting approval, because the
 * wrong one could lead a user to pay twice.
 */
import type { pay as english } from '../en/pay';

/**
 * wc_pay_error_other states that no payment left this phone, so it is wrong once something has
 * been sent; wc_pay_error_sentBefore is the counterpart for that case, and both end with
 * %{reason}. The sentBefore and signedBefore descriptions promise that pressing Next only asks the
 * shop, which must hold wherever they are shown. The quoted 次へ is the caption of fe_3_btn_Next in
 * security.ts, so change them together. wc_pay_label_selectPaymentAddress actually reads that no
 * coin can be used to pay, despite its key.
 */
export const pay: Record<keyof typeof english, string> = {
  wc_pay_title: '支払い',
  wc_pay_label_selectPaymentAddress: '支払いに使えるコインがありません',
  wc_pay_des_noPaymentOptions: 'ウォレットにあるコインは、このお店では使えません。',
  wc_pay_btn_supportedNetworks: '使えるコインを見る',
  wc_pay_des_youWillPay: '%{amount} %{symbol}と、ネットワーク手数料を支払います',
  wc_pay_error_information: '入力した内容が受け付けられませんでした。ページの表示を確認してください。',
  wc_pay_error_mismatch:
    '決済サービスの要求が、選んだ内容と異なるため、中止しました。このスマホからの支払いは発生していません。',
  wc_pay_des_sentBefore:
    'ウォレットからすでに%{amount} %{symbol}を送信しています。「次へ」を押しても、お店に確認するだけです。',
  wc_pay_des_signedBefore:
    '%{amount} %{symbol}の支払いはすでに署名済みです。「次へ」を押しても、お店に確認するだけです。',
  wc_pay_des_pleaseSelectPaymentAddress: '支払いに使うコインを選んでください',
  wc_pay_infoRequiredModal_title: '本人情報が必要です',
  wc_pay_infoRequiredModal_desc:
    'この支払い方法では、支払う人の確認が法律で求められています。決済サービスが専用のページで尋ねます。入力した内容が、このウォレットに伝わることはありません。',
  wc_pay_btn_more: '詳しく見る',
  wc_pay_title_information: '本人情報',
  wc_pay_title_paid: '支払いました',
  wc_pay_des_paid: '支払いが%{name}に届きました。',

  wc_pay_error_activateOneEvmWallet:
    'この方法で支払うには、Ethereumのアドレスが必要です。Ethereumをウォレットに追加しますか？',
  wc_pay_error_quoteExpired: '価格の有効期限が切れました。新しい価格を読み込みますか？',
  wc_pay_btn_refreshQuote: '読み込む',
  wc_pay_error_paymentNotSettled:
    '支払いは送信されましたが、まだ承認されていません。もう一度支払わないでください。数分後に、お店に確認してください。',
  wc_pay_error_paymentTerminated:
    '決済サービスが、この支払いを終了しました。コインがウォレットから出ている場合は、お店に履歴を見せてください。',
  wc_pay_error_unknownLink:
    'この支払いリンクは誤っているか、期限が切れています。お店に新しいリンクを頼んでください。',
  wc_pay_error_notAllowed:
    'このウォレットでは、この方法で支払えません。お店に別の支払い方法を頼んでください。',
  wc_pay_error_unconfirmed:
    '支払ったことが、まだお店に伝わっていません。「次へ」をもう一度押すと伝わります。二重に支払われることはありません。',
  wc_pay_error_sentBefore:
    'この支払いのために、ウォレットからすでに送信されています。もう一度支払う前に、届いているかお店に確認してください。今回失敗した理由：%{reason}',
  wc_pay_error_other: 'うまくいきませんでした。このスマホからの支払いは発生していません。理由：%{reason}',
};

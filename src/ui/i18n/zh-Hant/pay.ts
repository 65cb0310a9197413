/*
 * Holds the Traditional Chinese texts for paying a shop from the wallet: choosing what to pay
 * with, giving the details the law asks for, renewing an expired price and confirming the result.
 * Much of it deals with payments whose outcome is unclear, where the user must not pay twice.
 */
import type { pay as english } from '../en/pay';

/**
 * `wc_pay_des_sentBefore` is for a payment that has left the wallet, `wc_pay_des_signedBefore` for
 * one that is only known to be signed; in both, the next step just asks the shop.
 * `wc_pay_error_other` states that this phone paid nothing, so it can't replace
 * `wc_pay_error_sentBefore`, which reports a failure after an earlier transaction was sent.
 */
export const pay: Record<keyof typeof english, string> = {
  wc_pay_title: '付款',
  wc_pay_label_selectPaymentAddress: '沒有可用來付款的資產',
  wc_pay_des_noPaymentOptions: '這家商店不接受你錢包裡的任何幣種。',
  wc_pay_btn_supportedNetworks: '查看可用的幣種',
  wc_pay_des_youWillPay: '你支付 %{amount} %{symbol}，另加網路手續費',
  wc_pay_error_information: '該頁面沒有接受你填寫的資料。請查看頁面上的提示。',
  wc_pay_error_mismatch: '付款服務的要求與你選擇的不同，因此已中止。此手機沒有支付任何款項。',
  wc_pay_des_sentBefore:
    '你的錢包已轉出 %{amount} %{symbol}。按「下一步」，向商店查詢是否收到：不會重複付款。',
  wc_pay_des_signedBefore:
    '你已簽署 %{amount} %{symbol} 的付款。按「下一步」，向商店查詢是否收到：不會重複付款。',
  wc_pay_des_pleaseSelectPaymentAddress: '選擇要用什麼付款',
  wc_pay_infoRequiredModal_title: '商店需要你的資料',
  wc_pay_infoRequiredModal_desc:
    '使用這種付款方式時，依法必須確認付款人的身分。付款服務會在它自己的網頁上詢問你，此錢包不會得知任何內容。',
  wc_pay_btn_more: '瞭解詳情',
  wc_pay_title_information: '你的資料',
  wc_pay_title_paid: '已付款',
  wc_pay_des_paid: '%{name} 已收到你的款項。',

  wc_pay_error_activateOneEvmWallet:
    '要使用這種付款方式，你需要 Ethereum 地址。要現在將 Ethereum 加入錢包嗎？',
  wc_pay_error_quoteExpired: '此價格已過期。要取得新價格嗎？',
  wc_pay_btn_refreshQuote: '取得新價格',
  wc_pay_error_paymentNotSettled: '你的付款正在處理中，尚未確認。請勿再次付款：過幾分鐘再詢問商店。',
  wc_pay_error_paymentTerminated:
    '付款服務已終止這筆付款。如果資產已離開你的錢包，請向商店出示你的交易紀錄。',
  wc_pay_error_unknownLink: '此付款連結有誤或已過期。請向商店索取新連結。',
  wc_pay_error_notAllowed: '此錢包無法用這種方式付款。請向商店詢問其他付款方式。',
  wc_pay_error_unconfirmed: '商店還不知道你已付款。再按一次「下一步」通知商店：不會重複付款。',
  wc_pay_error_sentBefore:
    '你的錢包已為這筆付款送出過交易。再次付款前，請先向商店確認是否已收到。這次失敗的原因：%{reason}',
  wc_pay_error_other: '沒有成功，此手機也沒有支付任何款項。原因：%{reason}',
};

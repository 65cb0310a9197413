/*
 * Gives the Traditional Chinese texts for buying coins: picking a currency and a coin, comparing
 * offers, checking the order and going on to the vendor's own page to pay.
 */
import type { purchase as english } from '../en/purchase';

/**
 * An empty list of offers has a text for each cause, as the user has to do something different
 * each time: enter an amount, enter another amount, or choose another coin or currency. Both
 * failure texts for orders and pages say that nothing was paid, so they only fit before the vendor
 * takes money.
 */
export const purchase: Record<keyof typeof english, string> = {
  purchase_title: '購買',
  purchase_label_getAbout: '約可收到',
  purchase_title_currency: '付款貨幣',
  purchase_title_coin: '選擇幣種',
  purchase_search_currency: '貨幣或代碼',
  purchase_search_coin: '名稱或代號',
  purchase_des_notFound: '幣種要新增後才會顯示。有些幣種不出售，有些只在特定網路上出售。',
  purchase_des_balance: '你有 %{amount} %{symbol}',
  purchase_title_offers: '報價',
  purchase_des_noAmount: '輸入金額，即可查看服務商和售價。',
  purchase_des_failed: '無法載入報價。',
  purchase_des_otherAmount: '沒有服務商接受這個金額。請輸入其他金額。',
  purchase_hint_message_notsupport: '目前沒有服務商以此貨幣販售此幣種。請選擇其他項目。',
  purchase_tag_best: '最佳價格',
  ex_con_des_recommend: '推薦',

  purchase_order_title: '你的訂單',
  purchase_label_vendor: '服務商',
  purchase_label_address: '收款地址',
  purchase_address_title: '%{kind} 地址',
  purchase_des_noAddress: '你的錢包沒有此幣種的地址。',
  purchase_des_declaration:
    '%{vendor} 會將加密貨幣賣給你，在它自己的網頁上收款，再轉到此地址。那裡的價格可能略有變動。',
  purchase_btn_checkout: '前往 %{vendor}',
  purchase_order_failed_title: '沒有建立訂單',
  purchase_order_failed_des: '沒有支付任何款項。請返回取得新報價，再試一次。',
  purchase_page_failed_title: '無法開啟付款網頁',
  purchase_page_failed_des: '沒有支付任何款項。請再試一次，或選擇其他報價。',
};

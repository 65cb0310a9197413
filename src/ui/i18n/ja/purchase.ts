/*
 * Supplies the Japanese wording for buying coins: picking a currency and coin, comparing vendors'
 * offers, checking the order and moving to the vendor's own page to pay. Separate messages cover
 * no amount entered, offers that failed to load, an amount no vendor accepts and a pair no vendor
 * sells.
 */
import type { purchase as english } from '../en/purchase';

/**
 * purchase_des_declaration uses %{vendor} twice, so filling only the first match would leave a raw
 * token in the sentence. Both failure descriptions tell the user that no payment was made, which
 * makes them fit only failures that occur before the vendor has taken money. The balance line
 * takes amount and symbol apart: 2 and ETH give "残高 2 ETH".
 */
export const purchase: Record<keyof typeof english, string> = {
  purchase_title: '購入',
  purchase_label_getAbout: '受取数量（概算）',
  purchase_title_currency: '支払う通貨',
  purchase_title_coin: 'コインを選択',
  purchase_search_currency: '通貨名または通貨コード',
  purchase_search_coin: '名前またはシンボル',
  purchase_des_notFound:
    'コインは、追加すると表示されます。販売されていないコインや、一部のネットワークでのみ販売されるコインもあります。',
  purchase_des_balance: '残高 %{amount} %{symbol}',
  purchase_title_offers: '販売元',
  purchase_des_noAmount: '金額を入力すると、販売元と価格が表示されます。',
  purchase_des_failed: '販売元を読み込めませんでした。',
  purchase_des_otherAmount: 'この金額に対応する販売元がありません。別の金額を入力してください。',
  purchase_hint_message_notsupport:
    '今は、この通貨でこのコインを買える販売元がありません。別のものを選んでください。',
  purchase_tag_best: '最安値',
  ex_con_des_recommend: 'おすすめ',

  purchase_order_title: '注文内容',
  purchase_label_vendor: '販売元',
  purchase_label_address: '受取先',
  purchase_address_title: '%{kind}のアドレス',
  purchase_des_noAddress: 'ウォレットに、このコインのアドレスがありません。',
  purchase_des_declaration:
    'コインは%{vendor}が販売します。支払いは%{vendor}のページで行い、コインはこのアドレスに届きます。価格は、そのページで少し変わっている場合があります。',
  purchase_btn_checkout: '%{vendor}で続ける',
  purchase_order_failed_title: '注文できませんでした',
  purchase_order_failed_des:
    '支払いは発生していません。前の画面で価格を取得し直して、もう一度お試しください。',
  purchase_page_failed_title: '支払いページを開けません',
  purchase_page_failed_des:
    '支払いは発生していません。もう一度お試しいただくか、別の販売元を選んでください。',
};

/*
 * Holds the Simplified Chinese words for buying coins, from choosing currency and coin through
 * offers to the order and the vendor's payment page. The type-only import lends the English
 * table's keys and leaves no import at run time.
 */
import type { purchase as english } from '../en/purchase';

/**
 * The record type rejects a missing or extra key but not a wrong placeholder. Both failure texts
 * say that nothing was paid, so they fit only before any payment.
 */
export const purchase: Record<keyof typeof english, string> = {
  purchase_title: '购买',
  purchase_label_getAbout: '预计得到',
  purchase_title_currency: '支付货币',
  purchase_title_coin: '选择币种',
  purchase_search_currency: '货币名称或代码',
  purchase_search_coin: '名称或代号',
  purchase_des_notFound: '币种添加后才会显示。有些币种不出售，有些只在特定网络上出售。',
  purchase_des_balance: '你有 %{amount} %{symbol}',
  purchase_title_offers: '报价',
  purchase_des_noAmount: '输入金额，查看由谁出售以及价格。',
  purchase_des_failed: '未能加载报价。',
  purchase_des_otherAmount: '没有服务商接受此金额，请输入其他金额。',
  purchase_hint_message_notsupport: '目前没有服务商接受用此货币购买这种币，请选择其他币种或货币。',
  purchase_tag_best: '最优价格',
  ex_con_des_recommend: '推荐',

  purchase_order_title: '你的订单',
  purchase_label_vendor: '服务商',
  purchase_label_address: '收款地址',
  purchase_address_title: '%{kind} 地址',
  purchase_des_noAddress: '你的钱包中没有此币种的地址。',
  purchase_des_declaration:
    '%{vendor} 向你出售这些币，在它自己的页面上收款，并将币发到此地址。那里的价格可能略有变动。',
  purchase_btn_checkout: '前往 %{vendor}',
  purchase_order_failed_title: '未能生成订单',
  purchase_order_failed_des: '没有付出任何款项。请返回获取新报价，然后重试。',
  purchase_page_failed_title: '付款页面无法打开',
  purchase_page_failed_des: '没有付出任何款项。请重试，或选择其他报价。',
};

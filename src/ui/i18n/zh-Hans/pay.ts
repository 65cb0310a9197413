/*
 * Words payments to shops, where the main question is whether money has left the wallet. The texts
 * therefore separate three cases: nothing was paid, something was signed or sent and the shop must
 * be asked, or the payment has arrived.
 */
import type { pay as english } from '../en/pay';

/**
 * Texts saying that nothing was paid, such as wc_pay_error_other, fit only before anything was
 * sent; after that, wc_pay_error_sentBefore carries the %{reason}. Several texts quote the label
 * of the button for the next step.
 */
export const pay: Record<keyof typeof english, string> = {
  wc_pay_title: '付款',
  wc_pay_label_selectPaymentAddress: '没有可用于付款的币种',
  wc_pay_des_noPaymentOptions: '此商家不接受你钱包中的任何币种。',
  wc_pay_btn_supportedNetworks: '查看可用币种',
  wc_pay_des_youWillPay: '你支付 %{amount} %{symbol}，另加网络费用',
  wc_pay_error_information: '该页面没有接受你填写的信息。请查看页面上的提示。',
  wc_pay_error_mismatch: '支付服务的要求与你选择的不同，因此已中止。这台手机没有付出任何款项。',
  wc_pay_des_sentBefore:
    '你的钱包已转出 %{amount} %{symbol}。点按“下一步”，向商家查询是否收到：不会重复付款。',
  wc_pay_des_signedBefore:
    '你已为 %{amount} %{symbol} 的付款签名。点按“下一步”，向商家查询是否收到：不会重复付款。',
  wc_pay_des_pleaseSelectPaymentAddress: '选择用什么付款',
  wc_pay_infoRequiredModal_title: '商家需要你的信息',
  wc_pay_infoRequiredModal_desc:
    '对于这种付款方式，法律要求知道付款人是谁。支付服务会在它自己的页面上询问你，此钱包不会得知其中内容。',
  wc_pay_btn_more: '了解详情',
  wc_pay_title_information: '你的信息',
  wc_pay_title_paid: '已付款',
  wc_pay_des_paid: '%{name} 已收到你的款项。',

  wc_pay_error_activateOneEvmWallet:
    '要用这种方式付款，你需要一个 Ethereum 地址。现在将 Ethereum 添加到钱包吗？',
  wc_pay_error_quoteExpired: '此价格已失效。要获取新价格吗？',
  wc_pay_btn_refreshQuote: '获取新价格',
  wc_pay_error_paymentNotSettled: '你的付款正在途中，尚未确认。请勿再次付款：过几分钟再向商家询问。',
  wc_pay_error_paymentTerminated:
    '支付服务已终止这笔付款。如果有币离开了你的钱包，请向商家出示你的交易记录。',
  wc_pay_error_unknownLink: '此付款链接有误或已过期。请向商家索取新链接。',
  wc_pay_error_notAllowed: '此钱包无法用这种方式付款。请向商家询问其他付款方式。',
  wc_pay_error_unconfirmed: '商家还不知道你已付款。请再次点按“下一步”通知商家：不会重复付款。',
  wc_pay_error_sentBefore:
    '你的钱包已为这笔付款发送过交易。再次付款前，请先向商家确认是否已收到。这次失败的原因：%{reason}',
  wc_pay_error_other: '没有成功，这台手机也没有付出任何款项。原因：%{reason}',
};

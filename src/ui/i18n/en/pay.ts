export const pay = {
  wc_pay_title: 'Pay',
  wc_pay_label_selectPaymentAddress: 'Nothing to pay with',
  wc_pay_des_noPaymentOptions: 'This shop takes none of the coins in your wallet.',
  wc_pay_btn_supportedNetworks: 'What can be used',
  wc_pay_des_youWillPay: 'You pay %{amount} %{symbol}, and the network’s fee',
  wc_pay_error_information: 'The page can’t take this yet. It shows what it still needs.',
  wc_pay_des_sentBefore:
    'Your wallet has sent %{amount} %{symbol} already. Next only asks the shop about it.',
  wc_pay_des_pleaseSelectPaymentAddress: 'Choose what to pay with',
  wc_pay_infoRequiredModal_title: 'The shop has to know you',
  wc_pay_infoRequiredModal_desc:
    'For this way to pay, the law wants to know who pays. The payment service asks you on a page of its own, and this wallet learns nothing of it.',
  wc_pay_btn_more: 'Learn more',
  wc_pay_title_information: 'Who pays?',
  wc_pay_title_paid: 'Paid',
  wc_pay_des_paid: '%{name} has your money.',

  wc_pay_error_activateOneEvmWallet: 'To pay this way, your wallet needs Ether. Add it now?',
  wc_pay_error_quoteExpired: 'The price was valid for a short time only. Load the new one?',
  wc_pay_btn_refreshQuote: 'Load',
  wc_pay_error_paymentNotSettled:
    'Your payment is on its way, and not confirmed yet. Don’t pay again: ask the shop in a few minutes.',
  wc_pay_error_paymentTerminated:
    'The payment service has ended this payment. If coins have left your wallet, show the shop your history.',
  wc_pay_error_unconfirmed:
    'The shop hasn’t heard of your payment yet. Press Next again to tell it: nothing is paid twice.',
  wc_pay_error_sentBefore:
    'Your wallet has sent something for this payment already. Before you pay again, ask the shop whether it has come. What failed now: %{reason}',
  wc_pay_error_other: 'That didn’t work, and nothing was paid from this phone. The reason: %{reason}',
} as const;

/**
 * Wording for paying a shop through a payment service, from choosing a coin to the paid screen and
 * its errors. Each message commits to where the money stands, so they can't be swapped:
 * wc_pay_error_other and wc_pay_error_mismatch say nothing was paid from this phone, while the
 * sentBefore, signedBefore and unconfirmed texts are for a payment already sent or signed, where a
 * wrong word could make someone pay twice. Names in %{} are filled in by the caller and must keep
 * their spelling: amount 5 and symbol USDC give “You pay 5 USDC, plus the network fee”. “Tap Next”
 * quotes a button label, which security.ts words as fe_3_btn_Next.
 */
export const pay = {
  wc_pay_title: 'Pay',
  wc_pay_label_selectPaymentAddress: 'Nothing to pay with',
  wc_pay_des_noPaymentOptions: 'This shop doesn’t accept any of the coins in your wallet.',
  wc_pay_btn_supportedNetworks: 'See what it accepts',
  wc_pay_des_youWillPay: 'You pay %{amount} %{symbol}, plus the network fee',
  wc_pay_error_information: 'The page didn’t accept your details. Check what it says.',
  wc_pay_error_mismatch:
    'The payment service asked for something other than what you chose, so we stopped it. Nothing was paid from this phone.',
  wc_pay_des_sentBefore:
    'Your wallet has already sent %{amount} %{symbol}. Tap Next to check with the shop. You won’t pay twice.',
  wc_pay_des_signedBefore:
    'You’ve already signed a payment of %{amount} %{symbol}. Tap Next to check with the shop. You won’t pay twice.',
  wc_pay_des_pleaseSelectPaymentAddress: 'Choose what to pay with',
  wc_pay_infoRequiredModal_title: 'The shop needs your details',
  wc_pay_infoRequiredModal_desc:
    'If you pay this way, the law requires the shop to know who you are. The payment service asks you on its own page, and this wallet doesn’t see your answers.',
  wc_pay_btn_more: 'Learn more',
  wc_pay_title_information: 'Your details',
  wc_pay_title_paid: 'Paid',
  wc_pay_des_paid: 'Paid to %{name}.',

  wc_pay_error_activateOneEvmWallet:
    'To pay this way, you need an Ethereum address. Add Ethereum to your wallet now?',
  wc_pay_error_quoteExpired: 'This price has expired. Get a new one?',
  wc_pay_btn_refreshQuote: 'Get new price',
  wc_pay_error_paymentNotSettled:
    'Your payment is on its way but not confirmed yet. Don’t pay again. Check with the shop in a few minutes.',
  wc_pay_error_paymentTerminated:
    'The payment service ended this payment. If coins have left your wallet, show the shop your history.',
  wc_pay_error_unknownLink: 'This payment link is wrong or has expired. Ask the shop for a new one.',
  wc_pay_error_notAllowed: 'This wallet can’t pay this way. Ask the shop for another way to pay.',
  wc_pay_error_unconfirmed:
    'The shop hasn’t heard about your payment yet. Tap Next again to tell it. You won’t pay twice.',
  wc_pay_error_sentBefore:
    'Your wallet has already sent something for this payment. Before you pay again, ask the shop whether it arrived. What went wrong this time: %{reason}',
  wc_pay_error_other: 'That didn’t work, and nothing was paid from this phone: %{reason}',
} as const;

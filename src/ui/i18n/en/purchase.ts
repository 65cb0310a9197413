/** Coins for money, up to the vendor's own page. */
export const purchase = {
  purchase_title: 'Buy',
  purchase_label_getAbout: 'You get about',
  purchase_title_currency: 'Pay with',
  purchase_title_coin: 'Choose a coin',
  purchase_search_currency: 'Currency or code',
  purchase_search_coin: 'Name or symbol',
  purchase_des_notFound:
    'Coins appear once you’ve added them. Some aren’t sold, others only on certain networks.',
  purchase_des_balance: 'You have %{amount} %{symbol}',
  purchase_title_offers: 'Offers',
  purchase_des_noAmount: 'Enter an amount to see who’s selling, and for how much.',
  purchase_des_failed: 'The offers couldn’t be loaded.',
  purchase_des_otherAmount: 'No seller accepts this amount. Enter another one.',
  purchase_hint_message_notsupport:
    'No one is selling this coin for this currency right now. Choose another one.',
  purchase_tag_best: 'Best price',
  ex_con_des_recommend: 'Recommended',

  purchase_order_title: 'Your order',
  purchase_label_vendor: 'Sold by',
  purchase_label_address: 'Arrives at',
  purchase_address_title: '%{kind} address',
  purchase_des_noAddress: 'Your wallet has no address for this coin.',
  purchase_des_declaration:
    '%{vendor} sells you the coins. You pay on their page, and they send the coins to this address. The price may have changed slightly by then.',
  purchase_btn_checkout: 'Continue at %{vendor}',
  purchase_order_failed_title: 'Your order wasn’t placed',
  purchase_order_failed_des: 'You haven’t paid anything. Go back for a new offer and try again.',
  purchase_page_failed_title: 'The payment page won’t open',
  purchase_page_failed_des: 'You haven’t paid anything. Try again, or choose another offer.',
};

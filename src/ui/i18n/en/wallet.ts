/** The wallet home, and the choice of a coin. */
export const wallet = {
  Total_Asset: 'Total assets',
  wallet_btn_refresh: 'Refresh',
  wallet_btn_notifications: 'Notifications',
  wallet_con_loading: 'Looking for your balances',
  wallet_btn_detail: 'Details',
  wallet_con_des_swipeChartHint: 'Slide over the chart to see each moment',
  chart_period_day: '1D',
  chart_period_week: '1W',
  chart_period_month: '1M',
  wallet_con_title_spot: 'Available',
  wallet_con_title_staked: 'Staked',

  wallet_con_des_lookingForAddresses: 'Still looking for money on your other addresses.',
  wallet_con_title_offline: 'You are offline.',
  wallet_con_title_incomplete: 'Not everything could be loaded. Your coins are safe.',
  wallet_con_title_notRefreshed: 'This could not be refreshed.',
  wallet_con_des_knownAt: 'You see what was known at %{time}.',

  wallet_btn_send: 'Send',
  send_optionModal_subtitle1: 'To an address',
  send_optionModal_des1: 'Coins and tokens, on their network.',
  send_optionModal_subtitle2: 'To a bank account',
  send_optionModal_des2: 'Sell coins and have the money paid out.',
  wallet_btn_receive: 'Receive',
  wallet_btn_buy: 'Buy',
  wallet_btn_swap: 'Swap',
  wallet_button_manage: 'Manage',
  cmm_label_stock: 'Stock',

  wallet_con_title_empty: 'No coins yet',
  wallet_con_des_empty: 'Choose the coins that you want to see here.',
  wallet_con_des_nonRecovered: 'Create a wallet or restore yours. Your coins then show here.',
  wallet_afterRecovery_btn: 'Add coins',
  wallet_hint_hideAmounts: 'Hides all amounts',
  wallet_hint_showAmounts: 'Shows all amounts',
  wallet_afterRecovery_content:
    'Had more coins? Add them here. Money on their other addresses is found for you.',

  wallet_onlyCopy_content:
    'Only this card holds your wallet, and there is no recovery phrase. Make a copy before you receive money.',
  wallet_emptiedCopy_content:
    'Empty: %{cardIds}. If you have no recovery phrase and no other backup card, your primary card is the only copy.',
  wallet_onlyCopy_btn: 'Add a card',

  wallet_con_title_stopSupportSoon: 'Some of your coins will soon no longer be supported.',
  wallet_con_btn_more: 'More',
  wallet_con_des_stopSupport: 'No longer supported',
  wallet_faq_title_stopSupport: 'Coins that leave',
  wallet_faq_des_stopSupport:
    'Move these coins to another wallet before their date. After it they can’t be seen or sent here, and without a recovery phrase you can’t reach them at all.',
  walletManagement_des_stopSupportSoon: 'Supported until %{date}',

  settings_title_affiliateprogram_url: 'https://quendalion.example/affiliates',

  select_address: 'Choose an address',
  Search_or_enter: 'Search by name or symbol',
  sendSelectCoin_title: 'Send',
  sendSelectCoin_nothing: 'Nothing to send yet',
  sendSelectCoin_nothing_des: 'Coins that arrive in your wallet can be sent from here.',
  sendSelectCoin_noResult: 'No coin found',
  sendSelectCoin_noResult_des: 'Try its whole name, or its symbol.',
} as const;

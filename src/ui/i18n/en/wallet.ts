/** The wallet home, and the choice of a coin. */
export const wallet = {
  Total_Asset: 'Total assets',
  wallet_btn_refresh: 'Refresh',
  wallet_btn_notifications: 'Notifications',
  wallet_con_loading: 'Loading your balances',
  wallet_con_ready: 'Your wallet is ready.',
  wallet_btn_detail: 'Details',
  wallet_con_des_swipeChartHint: 'Slide to see what today’s coins were worth',
  chart_period_day: '1D',
  chart_period_week: '1W',
  chart_period_month: '1M',
  wallet_con_title_spot: 'Available',
  wallet_con_title_staked: 'Staked',

  wallet_con_des_lookingForAddresses: 'Still checking your other addresses for coins.',
  wallet_con_des_addressesOnCard: 'Your card can check more addresses for coins.',
  wallet_btn_searchWithCard: 'Check',
  wallet_toast_noMoreMoneyFound: 'No more coins found.',
  wallet_con_title_offline: 'You’re offline.',
  wallet_con_title_incomplete: 'Some things couldn’t be loaded. Your coins are safe.',
  wallet_con_title_notRefreshed: 'This couldn’t be refreshed.',
  wallet_con_title_awaited: 'Still loading.',
  wallet_con_des_knownAt: 'Last updated: %{time}.',

  wallet_btn_send: 'Send',
  send_optionModal_subtitle1: 'To an address',
  send_optionModal_des1: 'Coins and tokens, on their network.',
  send_optionModal_subtitle2: 'To a bank account',
  send_optionModal_des2: 'Sell coins and get the money in your account.',
  wallet_btn_receive: 'Receive',
  receive_optionModal_subtitle1: 'To your address',
  receive_optionModal_des1: 'Coins and tokens, on their network.',
  receive_optionModal_subtitle2: 'From a bank account',
  receive_optionModal_des2: 'Money you’re paid arrives as coins.',
  wallet_btn_buy: 'Buy',
  wallet_btn_swap: 'Swap',
  wallet_button_manage: 'Manage',
  cmm_label_stock: 'Stock',

  wallet_con_title_empty: 'No coins yet',
  wallet_con_des_empty: 'Choose the coins you want to see here.',
  wallet_con_des_nonRecovered: 'Create or restore a wallet to see your coins here.',
  wallet_afterRecovery_btn: 'Add coins',
  wallet_hint_hideAmounts: 'Hides all amounts',
  wallet_hint_showAmounts: 'Shows all amounts',
  wallet_afterRecovery_content: 'Coins you haven’t added are safe, but not in the total.',

  wallet_onlyCopy_content:
    'This card is the only copy of your wallet, and there’s no recovery phrase. Make a backup before you receive coins.',
  wallet_emptiedCopy_content:
    'These cards are empty: %{cardIds}. If you have no recovery phrase and no other backup card, your primary card is the only copy.',
  wallet_onlyCopy_btn: 'Add a card',

  wallet_con_title_stopSupportSoon: 'Some of your coins won’t be supported for much longer.',
  wallet_con_btn_more: 'More',
  wallet_con_des_stopSupport: 'No longer supported',
  wallet_faq_title_stopSupport: 'Coins losing support',
  wallet_faq_des_stopSupport:
    'Move these coins to another wallet before the date shown. After that you can’t see or send them here, and without a recovery phrase you can’t reach them at all.',
  walletManagement_des_stopSupportSoon: 'Supported until %{date}',
  wallet_con_title_networkCloses:
    'The %{coin} network closes for good on %{date}. Coins that you haven’t exchanged by then are lost.',
  wallet_faq_des_networkCloses:
    'Exchange these coins before the date shown. Their network then closes for good: what is left on it is lost, in every wallet.',
  wallet_faq_des_networkClosed:
    'The network of these coins has closed for good. What was left on it is lost, in every wallet.',
  wallet_faq_des_supportEnded:
    'These coins are no longer supported here. With your recovery phrase, you reach them in a wallet that supports them.',
  walletManagement_des_networkCloses: 'Lost after %{date}',

  settings_title_affiliateprogram_url: 'https://quendalion.example/affiliates',

  select_address: 'Choose an address',
  Search_or_enter: 'Search by name or symbol',
  sendSelectCoin_title: 'Send',
  sendSelectCoin_nothing: 'Nothing to send yet',
  sendSelectCoin_nothing_des: 'Once you have coins, you can send them from here.',
  selectCoin_des_replaced: '%{symbol} isn’t available here, so a different coin is selected.',
  sendSelectCoin_noResult: 'No coin found',
  sendSelectCoin_noResult_des: 'Try its full name or its symbol, such as BTC.',
} as const;

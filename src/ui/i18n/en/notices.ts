/** What floats above every screen: alerts that any feature raises, and notices that come once. */
export const notices = {
  dialog_ble_unauthorized_body: 'Allow Bluetooth in the settings of your phone to reach your card.',
  cmm_goToSettings: 'Open settings',
  ble_alertMessage_powerOff: 'Bluetooth is off. Turn it on to reach your card.',
  cmm_notSupportHot: 'This works with a card only. Switch to a card wallet to use it.',
  state_notSaved:
    'Your last change could not be saved: the storage of this phone may be full. Free some space, or the change is gone when the app starts again.',
  tx_error_coinDataIncomplete:
    'This coin lacks data that signing needs. Remove it from your list and add it again.',
  btn_goTo: 'Go there',
  fe_2_title_notice: 'A wallet could not be moved',
  walletManagement_migrationError:
    'The update could not move the record of a wallet. Your coins are safe. Restore the wallet, or connect its card again.',
  btn_confirm_str: 'Got it',

  highRisk_title: 'This phone is not safe',
  highRisk_des_rooted:
    'Its protection has been removed, so other apps may read your keys. Keep your coins on a card, or on another phone.',
  highRisk_des_developerMode:
    'Developer options are on. Someone with a cable could reach this wallet. Turn them off if you don’t need them.',

  wallet_con_des_assetChangeCalculationHelpMarkdown: `# How the change is calculated
## The chart shows what the coins that you hold now were worth over the chosen time.
> Today’s balance × past prices
> - What came in or went out before is not part of it.
> - Coins that are not in your list are not part of the total.`,
  wallet_con_des_clickPeriodTagHint: 'Tap the time label to switch between 1D, 1W, and 1M periods.',

  selectFiatCurrency_title: 'Currency',

  wallet_title_nonRecoveredHardWallet: 'No wallet on this card yet',
  wallet_des_nonRecoveredHardwareWalletAlert: 'Create one or restore yours to use this.',
  wallet_title_nonRecoveredWallet: 'No wallet yet',
  wallet_des_nonRecoveredSoftwareWalletAlert: 'Create one or restore yours to use this.',
  wallet_btn_recoverWallet: 'Set up',

  privacyPolicyConsent_title: 'What leaves this phone',
  privacyPolicyConsent_desMarkdown:
    'Your keys and your recovery phrase never leave this phone or your card. What the app sends to show balances and prices, and why, is in the [privacy policy](%{url}).',
  privacyPolicyConsent_btn: 'Agree',
  releaseNote_title: 'Good to know',
  releaseNote_desMarkdown: `- If you have a recovery phrase, keep it on paper: it is the way back to your coins.
- A set of cards without a phrase has no other way back than its cards. Keep them in different places.
- A lock for the app: Settings, then Security.`,
  wallet_con_title_latestVersion: 'Version %{version} is here',
  wallet_con_des_latestVersion: 'Download it now? Your wallets stay as they are.',
  btn_update: 'Update',

  addNetwork_title: 'Add a network',
  addNetwork_title_allowAddNetwork:
    'This page asks to add a network. Check it: its node sees your addresses.',
  addNetwork_title_faq: 'What is a network?',
  addNetwork_des_faq:
    'A chain of its own, with its own coin. The node is the server that this app asks for balances there and that takes your payments. Add only networks whose node you trust; it can show false balances, but never move your coins.',
  addNetwork_error_refused: 'Not added: the network’s data are wrong, or its node serves another chain.',
  networkName_title: 'Name',
  chainID_title: 'Chain ID',
  rpcUrl_title: 'Node',
  symbol_title: 'Coin',
  blockchainExplore_title: 'Explorer',
  cmm_add_success: 'Added',
  notice: 'One more step',
  addNetworkNotice_coinNeedAdd: 'Add the coin of %{networkName} to your list to see and use it.',
} as const;

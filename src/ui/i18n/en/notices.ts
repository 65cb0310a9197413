/** What floats above every screen: alerts that any feature raises, and notices that come once. */
export const notices = {
  dialog_ble_unauthorized_body: 'To reach your card, allow Bluetooth in your phone’s settings.',
  cmm_goToSettings: 'Open settings',
  ble_alertMessage_powerOff: 'Bluetooth is off. Turn it on to reach your card.',
  cmm_notSupportHot: 'This works with a card only. Switch to a card wallet to use it.',
  state_notSaved:
    'Your last change couldn’t be saved. Your phone’s storage may be full. Free up some space, or the change will be lost when you restart the app.',
  change_notSaved: 'This change couldn’t be saved. Free up some space on your phone, then try again.',
  tx_error_coinDataIncomplete:
    'You can’t send this coin until its data is reloaded. Remove it from your list and add it again.',
  btn_goTo: 'Go there',
  fe_2_title_notice: 'A wallet couldn’t be moved',
  walletManagement_migrationError:
    'The update couldn’t move one of your wallets. Your coins are safe. Restore the wallet, or connect its card again.',
  btn_confirm_str: 'Got it',

  highRisk_title: 'This phone isn’t safe',
  highRisk_des_rooted:
    'This phone is rooted or jailbroken, so other apps may be able to read your keys. Keep your coins on a card, or on another phone.',
  highRisk_des_developerMode:
    'Developer options are on. Someone with a cable could get into this wallet. Turn them off if you don’t need them.',

  wallet_con_des_assetChangeCalculationHelpMarkdown:
    '# How the change is calculated\n## The chart shows what the coins you hold now were worth over the chosen period.\n> Today’s balance × past prices\n> - Earlier deposits and payments aren’t included.\n> - Coins that aren’t in your list aren’t included.',
  wallet_con_des_clickPeriodTagHint: 'Tap the time label to see how the change is calculated.',

  selectFiatCurrency_title: 'Currency',

  wallet_title_nonRecoveredHardWallet: 'No wallet on this card yet',
  wallet_des_nonRecoveredHardwareWalletAlert: 'Create or restore a wallet to use this.',
  wallet_title_nonRecoveredWallet: 'No wallet yet',
  wallet_des_nonRecoveredSoftwareWalletAlert: 'Create or restore a wallet to use this.',
  wallet_btn_recoverWallet: 'Set up',

  privacyPolicyConsent_title: 'What leaves this phone',
  privacyPolicyConsent_desMarkdown:
    'Your keys and your recovery phrase never leave this phone or your card.\n\nWe and the services we use receive your addresses and payments, messages that you sign, the sites you open here, how you use the app, and error reports, together with an ID of this app. The [privacy policy](%{url}) explains who gets what, and why.',
  privacyPolicyConsent_btn: 'Agree',
  releaseNote_title: 'Good to know',
  releaseNote_des_phrase: 'If you have a recovery phrase, keep it on paper. It’s the way back to your coins.',
  releaseNote_des_cards:
    'If your cards were set up without a phrase, only a card and the card password bring your coins back. Forgotten it? Change it under “Card settings”.',
  releaseNote_des_lock: 'You can lock the app in Settings, under Security.',
  wallet_con_title_latestVersion: 'Version %{version} is available',
  wallet_con_des_latestVersion: 'Download it now? Your wallets won’t change.',
  btn_update: 'Update',

  addNetwork_title: 'Add a network',
  addNetwork_title_allowAddNetwork:
    'This page wants to add a network. Check it first: the server at its RPC URL will see your addresses.',
  addNetwork_title_faq: 'What is a network?',
  addNetwork_des_faq:
    'A network is a blockchain with its own coin. Its RPC URL leads to the server this app asks for your balances and sends your payments to. Only add networks whose server you trust: a bad one can show false balances, but it can never move your coins.',
  addNetwork_error_refused:
    'Not added. The network’s details are wrong, or its RPC URL belongs to another chain.',
  networkName_title: 'Name',
  chainID_title: 'Chain ID',
  rpcUrl_title: 'RPC URL',
  symbol_title: 'Currency symbol',
  blockchainExplore_title: 'Block explorer',
  cmm_add_success: 'Added',
  notice: 'One more step',
  addNetworkNotice_coinNeedAdd: 'Add the coin of %{networkName} to your list to see and use it.',
  storage_full:
    'Your phone’s storage is full. Until you free up some space, balances and the history may be out of date, even after a payment.',
} as const;

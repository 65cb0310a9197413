/** Networks that people add, and coins that come into a wallet. */
export const networks = {
  settings_title_customNetworks: 'Networks',
  customNetworks_title: 'Networks',
  customNetworks_title_empty: 'No custom networks',
  customNetworks_des_customNetworkIsEmpty:
    'Add any EVM network by its RPC URL. Its coin will then show in your wallet.',
  customNetworks_errorMessage_rpcIsAbnormal: 'Its RPC URL isn’t responding',
  customNetworks_btn_edit: 'Edit %{name}',
  customNetworks_btn_add: 'Add network',
  customNetworks_btn_delete: 'Remove %{name}',
  customNetworks_title_delete: 'Remove %{name}?',
  customNetworks_des_delete: 'Your coins there stay safe. To see or send them here, add the network again.',
  customNetworks_btn_confirmDelete: 'Remove',
  Search: 'Search',
  AddCoin_des_noMatchingResult: 'Nothing found',
  customNetwork_des_searchAgain: 'Try another name, or the chain ID.',

  editNetwork_title: 'Edit network',
  editNetwork_btn_save: 'Save',
  editNetwork_toast_saved: 'Saved',
  addNetwork_btn_add: 'Add network',
  addNetwork_label_explorer: 'Block explorer (optional)',
  addNetwork_des_trustNode:
    'Only use an RPC URL you trust: its server sees your addresses and reports your balances.',
  addNetwork_error_name: 'Enter a name for the network.',
  addNetwork_error_symbol: 'Enter the currency symbol.',
  addNetwork_error_url: 'Enter a full address that starts with https://',
  addNetwork_error_node:
    'This RPC URL isn’t responding, or it belongs to another chain. Check the URL and the chain ID.',
  addNetwork_error_chainId: 'Enter the chain ID as a whole number.',
  addNetwork_error_officialChain: 'This network is already in the app. Add its coin instead.',
  addNetwork_error_officialName: 'A network in the app already has this name. Choose another.',
  addNetwork_error_ownNetwork: 'You’ve already added this network. Edit it in your list.',
  manageWallet_alert_replaceCustomEvm:
    'The app now supports %{networkName} itself. “Got it” replaces your own entry. Your coins and contacts there move with it.',

  settings_title_updateCardBalances: 'Show balances on the card',
  settings_toast_cardBalances_unknown: 'Your balances couldn’t be loaded. The card still shows the old ones.',
  settings_toast_cardBalances_stale: 'Your card shows the last known balances',
  settings_toast_updateCardBalances: 'Your card shows today’s balances',
  addCoin_toast_added: 'Added to your wallet',
  addCoin_error_failed: 'This couldn’t be added. Your wallet hasn’t changed. Try again.',
  addCoin_error_otherWallet: 'This wallet can’t hold %{coinName}. Uvo and Ro cards can.',
  addCoin_error_retired: 'The app no longer supports %{coinName}.',
  addCoin_error_networkGone: 'Its network is no longer in the app. Add the network first.',
  addCoin_error_unknown: 'This version of the app doesn’t know this coin yet. Update the app.',
} as const;

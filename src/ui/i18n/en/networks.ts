/** Networks that people add, and coins that come into a wallet. */
export const networks = {
  settings_title_customNetworks: 'Networks',
  customNetworks_title: 'Networks',
  customNetworks_title_empty: 'No networks of your own',
  customNetworks_des_customNetworkIsEmpty:
    'Add any EVM network by its node. Its coin then shows in your wallet.',
  customNetworks_errorMessage_rpcIsAbnormal: 'Its node does not answer',
  customNetworks_btn_edit: 'Change %{name}',
  customNetworks_btn_add: 'Add network',
  customNetworks_btn_delete: 'Remove %{name}',
  customNetworks_title_delete: 'Remove %{name}?',
  customNetworks_des_delete:
    'Your coins there stay safe. To see or send them here, you need to add the network again.',
  customNetworks_btn_confirmDelete: 'Remove',
  Search: 'Search',
  AddCoin_des_noMatchingResult: 'Nothing found',
  customNetwork_des_searchAgain: 'Try another name, or the chain ID.',

  editNetwork_title: 'Change the network',
  editNetwork_btn_save: 'Save',
  editNetwork_toast_saved: 'Saved',
  addNetwork_btn_add: 'Add network',
  addNetwork_label_explorer: 'Explorer (optional)',
  addNetwork_des_trustNode: 'Use a node that you trust: it sees your addresses and tells your balances.',
  addNetwork_error_name: 'Give the network a name.',
  addNetwork_error_symbol: 'Enter the short name of its coin.',
  addNetwork_error_url: 'Enter a whole address that begins with https://',
  addNetwork_error_node:
    'This node does not answer, or it serves another chain. Check the node and the chain ID.',
  addNetwork_error_chainId: 'Enter the chain ID as a whole number.',
  addNetwork_error_officialChain: 'This network is in the app already. Add its coin instead.',
  addNetwork_error_officialName: 'A network in the app has this name already. Choose another.',
  addNetwork_error_ownNetwork: 'You have added this network before. Change it in your list.',
  manageWallet_alert_replaceCustomEvm:
    'The app now knows %{networkName} itself. Your own entry gives way to it; your coins and contacts there move along.',

  settings_title_updateCardBalances: 'Show balances on the card',
  settings_toast_cardBalances_unknown: 'Your balances could not be loaded. The card shows what it did.',
  settings_toast_cardBalances_stale: 'Your card shows the last known balances',
  settings_toast_updateCardBalances: 'Your card shows today’s balances',
  addCoin_toast_added: 'Added to your wallet',
  addCoin_error_failed: 'This could not be added. Your wallet is as it was. Try again.',
} as const;

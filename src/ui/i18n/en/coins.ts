/** Which coins a wallet shows: adding, sorting, hiding and deleting them. */
export const coins = {
  title_add_coin: 'Add coins',
  addCoin_btn_addOne: 'Add 1 coin',
  addCoin_btn_addMany: 'Add %{count|# coin|# coins}',
  addCoin_label_all: 'All',
  addCoin_btn_showNetworks: 'All networks',
  addCoin_chips_addNetwork: 'Add network',
  addCoin_label_added: 'Added',
  addCoin_label_uvoOnly: 'Not on the M card',
  addCoin_label_needsUpdate: 'Needs a card update',
  addCoin_label_needsReset: 'Needs a card reset',
  addCoin_des_howTo:
    'Choose the coins you want to see. If a coin isn’t shown here, it isn’t lost: add it and its balance will appear.',
  addCoin_des_tokensShow: 'Tokens appear once you’ve added them.',
  AddCoin_des_tokenNotFound: 'Can’t find your token?',
  manageWallet_btn_addCustomToken: 'Add custom token',
  addTokenBitcoin_con_tips: 'Bitcoin has several address types.',
  AddCoinFAQ_btn_learnmore: 'Learn more',
  AddCoinFAQ_des_btc:
    'Each type has its own addresses and balance. If an old balance doesn’t show, see how its address begins:\nbc1p: add Bitcoin Taproot\nbc1q: add Bitcoin Native SegWit\n3: add both Bitcoin and Bitcoin SegWit\n1: can’t be shown here\nIf you’re not sure, add every type.',
  AddCoinFAQ_des_btcOnPhone:
    'Each type has its own addresses and balance. If an old balance doesn’t show, see how its address begins:\nbc1p: add Bitcoin Taproot\n3: add Bitcoin SegWit\n3 from an M card, bc1q or 1: can’t be shown here\nYour Bitcoin is safe: it still shows in the wallet you used before. If that was a card you no longer have, restore its phrase on a new one.',
  addTokenCardano_con_tips: 'Cardano tokens appear automatically once Cardano is in your wallet.',
  tv_setting_reset_card_str: 'Reset the card',
  ada_1_des_resetcard:
    'Your card was set up before it supported Cardano. To add it, reset the card and restore your wallet from its recovery phrase. Without the phrase, don’t reset it: you’d lose your coins.',

  addToken_title: 'Add custom token',
  addToken_label_network: 'Network',
  addToken_label_contract: 'Contract address',
  addToken_label_placeholder: 'From the token’s own website',
  addToken_risk_malicious: 'This token is a known scam. Don’t add it, and don’t follow its instructions.',
  addToken_risk_spam: 'This token is known spam. It’s worthless.',
  addToken_risk_warning: 'There are reports about this token. Make sure it’s the one you mean.',
  addToken_des_trust:
    'Anyone can create a token with any name. Get the address from the token’s own website.',
  addToken_error_format: 'This isn’t a contract address on %{network}. Check it, or choose another network.',
  addToken_error_notFound: 'No token was found there. Check the address, the network and your connection.',
  addToken_des_decimals: '%{symbol} · %{decimals|# decimal|# decimals}',
  selectNetwork_title: 'Choose a network',
  selectNetwork_searchBar_placeText: 'Search networks',

  title_manage: 'Your coins',
  manage_btn_show: 'Show %{name}',
  manage_btn_hide: 'Hide %{name}',
  manage_btn_delete: 'Delete %{name}',
  manage_btn_sort: 'Sort',
  manage_des_swipe: 'Swipe a coin to delete it.',
  manage_des_hidden: 'Hidden coins don’t show in your history.',
  btn_delete: 'Delete',
  btn_continue: 'Continue',
  dialog_title_deleting_coin_existed_token_formatted:
    'Delete %{name} from this list? Your coins stay safe. Add it again to see them.',
  dialog_msg_deleting_coin_existed_token_formatted:
    '%{name} pays the fees of its tokens. Delete all tokens of %{name} first, or hide %{name}.',
  walletManagement_dialog_msg_hideCardanoToken:
    'As long as your address holds %{name}, it comes back after you delete it. Hide it instead?',
  walletManagement_dialog_msg_deleteCardanoAssets:
    'Delete Cardano and all of its tokens from this list? Your coins stay safe. Add Cardano again to see them.',
  cmm_sortBy: 'Sort by',
  walletManagement_sort_valueDesc: 'Value',
  walletManagement_sort_blockchain: 'Network',
  walletManagement_sort_custom: 'Custom order',
} as const;

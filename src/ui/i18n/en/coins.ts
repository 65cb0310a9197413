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
    'Choose the coins that you want to see. A coin that you don’t see here is not lost: add it, and its balance shows.',
  addCoin_des_tokensShow: 'A token shows once you have added it.',
  AddCoin_des_tokenNotFound: 'Is your token not here?',
  manageWallet_btn_addCustomToken: 'Add it by its contract',
  addTokenBitcoin_con_tips: 'Bitcoin has several kinds of addresses.',
  AddCoinFAQ_btn_learnmore: 'Learn more',
  AddCoinFAQ_des_btc:
    'Each kind of address keeps its own balance. Taproot (bc1p…) and SegWit (bc1q… or 3…) cost the least to send from; Legacy (1…) is understood everywhere. If an old balance doesn’t show, add the kind that it came to.',
  addTokenCardano_con_tips: 'Cardano’s tokens show by themselves once Cardano is in your wallet.',
  tv_setting_reset_card_str: 'Reset the card',
  ada_1_des_resetcard:
    'Your card was set up before it knew Cardano. To add it, reset the card and restore your wallet from its recovery phrase. Without the phrase, don’t reset it: your coins would be lost.',

  addToken_title: 'Add a token',
  addToken_label_network: 'Network',
  addToken_label_contract: 'Contract address',
  addToken_label_placeholder: 'From the token’s own site',
  addToken_risk_malicious: 'This token is known to steal. Don’t add it, and don’t follow what it says.',
  addToken_risk_spam: 'This token is known as spam. It is worth nothing.',
  addToken_risk_warning: 'There are reports about this token. Make sure that it is the one you mean.',
  addToken_des_trust: 'Anyone can make a token with any name. Take the address from the token’s own site.',
  addToken_error_format: 'This is not a contract address on %{network}. Check it, or choose another network.',
  addToken_error_notFound:
    'No token could be read there. Check the address, the network and your connection.',
  addToken_des_decimals: '%{symbol} · %{decimals|# decimal|# decimals}',
  selectNetwork_title: 'Choose a network',
  selectNetwork_searchBar_placeText: 'Search networks',

  title_manage: 'Your coins',
  manage_btn_show: 'Show %{name}',
  manage_btn_hide: 'Hide %{name}',
  manage_btn_delete: 'Delete %{name}',
  manage_btn_sort: 'Sort',
  manage_des_swipe: 'Swipe a coin aside to delete it.',
  btn_delete: 'Delete',
  btn_continue: 'Continue',
  dialog_title_deleting_coin_existed_token_formatted:
    'Delete %{name} from this list? Your coins stay safe. Add it again to see them.',
  dialog_msg_deleting_coin_existed_token_formatted:
    '%{name} pays the fees of its tokens. Delete all tokens of %{name} first, or hide %{name}.',
  walletManagement_dialog_msg_deleteCardanoAssets:
    'Delete Cardano and all of its tokens from this list? Your coins stay safe. Add Cardano again to see them.',
  cmm_sortBy: 'Sort by',
  walletManagement_sort_valueDesc: 'Value',
  walletManagement_sort_blockchain: 'Network',
  walletManagement_sort_custom: 'Your own order',
} as const;

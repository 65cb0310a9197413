/** The wallets on this phone, the settings of a card, and a pairing that was lost. */
export const accounts = {
  accounts_title: 'Your wallets',
  accounts_title_phone: 'On this phone',
  accounts_title_cards: 'Cards',
  accounts_btn_add: 'Add a wallet',
  accounts_btn_actions: 'Options for %{name}',
  accounts_btn_switch: 'Switch wallet',
  accounts_empty: 'No wallet yet',
  accountAction_edit: 'Rename',
  accountAction_delete: 'Remove from this phone',
  accountAction_delete_software: 'Delete this wallet',
  addAccount_card: 'A card',
  addAccount_card_des: 'Keeps your keys separate from this phone',
  addAccount_phone: 'A wallet on this phone',
  addAccount_phone_des: 'Create one, or restore yours',
  walletQuestion_title_walletSwitcher: 'About your wallets',
  walletManagementHelp_des:
    'Each wallet has its own coins and addresses. What you see and send always belongs to the wallet named at the top.',
  walletManagement_title_editWalletLabel: 'Rename this wallet',
  walletManagement_dialog_msg_deleteWallet:
    'Remove this card’s wallet from this phone? Your coins stay safe on the card, and you can add it again. If you’re changing phones, add it on the new one first.',
  walletManagement_dialog_msg_deleteLostWallet:
    'Remove this card’s wallet from this phone? The card may no longer have it. If so, only the recovery phrase can bring your coins back.',
  cmm_cardId: 'Card number',
  cmm_walletName: 'Name',
  cmm_edit_success: 'Name saved',
  cmm_delete_success: 'Wallet removed',
  accounts_error_delete: 'The wallet couldn’t be removed. Try again.',

  cardSettings_title: 'Card settings',
  cardSettings_des: 'Pairing, addresses, reset',
  cardSettings_title_card: 'On the card',
  cardSettings_title_devices: 'Phones',
  cardSettings_title_account: 'Wallet',
  cardSettings_con_title_resetCard: 'Reset card',
  tv_setting_allow_new_pairing_str: 'New phones',
  set_btn_title_allowNewPairing: 'Allow new phones',
  set_btn_des_allowNewPairing: 'Anyone with the pairing password can then pair a phone with this card.',
  tv_setting_show_full_address_str: 'Addresses on the card',
  tv_setting_enable_full_address_str: 'Show full addresses',
  set_btn_des_fullAddress: 'The card will show every character of an address before you confirm.',
  st_title_pairing_password: 'Pairing password',
  st_description_pairing_password:
    'Enter it on the phone you want to pair with this card. Keep it to yourself.',
  dialog_setting_plz_allow_new_pairing_device_title:
    'This card isn’t accepting new phones. Allow them first.',
  deviceManagement_title: 'Paired phones',
  deviceManagement_des: 'These phones can use card %{cardId}. Swipe or tap a row to remove a phone.',
  deviceManagement_btn_remove: 'Remove %{phone}',
  current_device: 'This phone',
  dialog_deviceManagement_removeDevice_content:
    'Remove %{phone}? It will need the pairing password to use this card again.',

  pls_recovery_wallet_alert_title: 'Restore your wallet',
  restoreHotWallet_des:
    'This phone doesn’t have the keys of this wallet. Its recovery phrase brings them back. If you’ve changed phones, keep the old one: it can still send your coins.',
  btn_maybeLater: 'Not now',
  restoreHotWallet_btn_restore: 'Restore',
  restoreHotWallet_toast_restored: 'Wallet restored',
  repairCard_title: 'Pair your card again',
  repairCard_des:
    'Your card may not recognise this phone. Have it ready to pair again. If you’ve changed phones, keep the old one until all your wallets work here.',
  repairCard_btn: 'Pair again',
  repairCard_toast_paired: 'Card paired',
  repairCard_noWallet_title: 'This card is empty',
  repairCard_noWallet_des:
    'It has been reset, so this phone can’t use its wallet. Restore the wallet on a card from its recovery phrase, or use another card from its set.',
} as const;

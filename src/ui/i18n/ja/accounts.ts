/*
 * Supplies the Japanese wording for the list of wallets and the settings of a card: switching,
 * renaming and deleting wallets, managing the phones paired with a card, and restoring a wallet or
 * pairing that this phone lacks. Its keys are tied to the English table at compile time. The
 * strings hold no logic, so the screen that asks for a key decides which of several similar
 * warnings a person reads.
 */
import type { accounts as english } from '../en/accounts';

/**
 * The two dialogs for deleting a card's wallet aren't interchangeable: one says that the coins
 * stay on the card, the other that the card may be empty and only the recovery phrase brings them
 * back. Placeholders touch the words around them because i18n.t removes spaces for Chinese only;
 * here a space would be shown. With name "Main", accounts_btn_actions becomes "Mainの操作". A card
 * number or phone name is inserted just as it is passed.
 */
export const accounts: Record<keyof typeof english, string> = {
  accounts_title: 'ウォレット一覧',
  accounts_title_phone: 'このスマホ',
  accounts_title_cards: 'カード',
  accounts_btn_add: 'ウォレットを追加',
  accounts_btn_actions: '%{name}の操作',
  accounts_btn_switch: 'ウォレットを切り替え',
  accounts_empty: 'ウォレットはまだありません',
  accountAction_edit: '名前を変更',
  accountAction_delete: 'このスマホから削除',
  accountAction_delete_software: 'このウォレットを削除',
  addAccount_card: 'カード',
  addAccount_card_des: '秘密鍵をスマホから切り離して保管します',
  addAccount_phone: 'このスマホのウォレット',
  addAccount_phone_des: '新しく作成するか、復元します',
  walletQuestion_title_walletSwitcher: 'ウォレットについて',
  walletManagementHelp_des:
    'コインとアドレスは、ウォレットごとに分かれています。表示と送金の対象は、いつも一番上に名前が出ているウォレットです。',
  walletManagement_title_editWalletLabel: 'ウォレットの名前を変更',
  walletManagement_dialog_msg_deleteWallet:
    'このカードのウォレットを、このスマホから削除しますか？コインはカードに残り、ウォレットはいつでも追加し直せます。機種変更の場合は、先に新しいスマホに追加してください。',
  walletManagement_dialog_msg_deleteLostWallet:
    'このカードのウォレットを、このスマホから削除しますか？カードにはもうウォレットがない可能性があります。その場合、コインを取り戻せるのはリカバリーフレーズだけです。',
  cmm_cardId: 'カード番号',
  cmm_walletName: '名前',
  cmm_edit_success: '名前を保存しました',
  cmm_delete_success: 'ウォレットを削除しました',
  accounts_error_delete: 'ウォレットを削除できませんでした。もう一度お試しください。',

  cardSettings_title: 'カードの設定',
  cardSettings_des: 'ペアリング、アドレス、リセット',
  cardSettings_title_card: 'カード本体',
  cardSettings_title_devices: 'スマホ',
  cardSettings_title_account: 'ウォレット',
  cardSettings_con_title_resetCard: 'カードをリセット',
  tv_setting_allow_new_pairing_str: '新しいスマホ',
  set_btn_title_allowNewPairing: '新しいスマホを許可',
  set_btn_des_allowNewPairing:
    '許可すると、ペアリングパスワードを知っている人は誰でも、スマホをこのカードとペアリングできます。',
  tv_setting_show_full_address_str: 'カードのアドレス表示',
  tv_setting_enable_full_address_str: 'アドレスを省略せずに表示',
  set_btn_des_fullAddress: '確定の前に、アドレスの全文字がカードに表示されます。',
  st_title_pairing_password: 'ペアリングパスワード',
  st_description_pairing_password:
    'このカードとペアリングするスマホに入力します。ほかの人には教えないでください。',
  dialog_setting_plz_allow_new_pairing_device_title:
    'このカードは今、新しいスマホを受け付けていません。先に許可してください。',
  deviceManagement_title: 'ペアリング済みのスマホ',
  deviceManagement_des:
    'カード%{cardId}を使えるスマホです。削除するには、行をスワイプするかタップしてください。',
  deviceManagement_btn_remove: '%{phone}を削除',
  current_device: 'このスマホ',
  dialog_deviceManagement_removeDevice_content:
    '%{phone}を削除しますか？このカードをまた使うには、ペアリングパスワードが必要になります。',

  pls_recovery_wallet_alert_title: 'ウォレットを復元',
  restoreHotWallet_des:
    'このウォレットの秘密鍵がこのスマホにありません。このウォレットのリカバリーフレーズで元に戻せます。機種変更した場合、前のスマホではまだコインを送金できるので、手放さないでください。',
  btn_maybeLater: 'あとで',
  restoreHotWallet_btn_restore: '復元',
  restoreHotWallet_toast_restored: 'ウォレットを復元しました',
  repairCard_title: 'カードをもう一度ペアリング',
  repairCard_des:
    'カードがこのスマホを認識しない場合があります。カードを用意して、もう一度ペアリングしてください。機種変更した場合は、すべてのウォレットがここで使えるようになるまで、前のスマホを手放さないでください。',
  repairCard_btn: 'ペアリング',
  repairCard_toast_paired: 'カードをペアリングしました',
  repairCard_noWallet_title: 'このカードは空です',
  repairCard_noWallet_des:
    'カードがリセットされたため、このスマホではウォレットを使えません。リカバリーフレーズからカードにウォレットを復元するか、同じセットの別のカードを使ってください。',
};

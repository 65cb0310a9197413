/*
 * Holds the Russian texts for the wallet list, renaming and removing wallets, the settings of a
 * card, the phones paired with it, and the prompts to restore a wallet or pair a card again. The
 * English table is imported as a type alone, so it fixes which keys must exist here and adds
 * nothing at run time. Nothing in the record is computed: each value is a finished string, some
 * with named slots written as a percent sign and braces. The constant leaves through the
 * language's all module under its own name, so renaming it changes what that module exports.
 */
import type { accounts as english } from '../en/accounts';

/**
 * A key missing here, or one that English lacks, stops the type check, but slot names inside the
 * strings are not compared, so a mistyped name passes unnoticed. Inserted names cannot be
 * declined, hence the colon in accounts_btn_actions: the name «Мая» gives «Действия с кошельком:
 * Мая», with the case carried by the word before it. Deleting has several wordings because the
 * consequences differ: a card's wallet is «убрать», since its coins stay on the card and it can be
 * added again, a software wallet is «удалить», and the lost-wallet message leaves only the
 * recovery phrase as a way back.
 */
export const accounts: Record<keyof typeof english, string> = {
  accounts_title: 'Ваши кошельки',
  accounts_title_phone: 'На этом телефоне',
  accounts_title_cards: 'Карты',
  accounts_btn_add: 'Добавить кошелёк',
  accounts_btn_actions: 'Действия с кошельком: %{name}',
  accounts_btn_switch: 'Сменить кошелёк',
  accounts_empty: 'Кошельков пока нет',
  accountAction_edit: 'Переименовать',
  accountAction_delete: 'Убрать с этого телефона',
  accountAction_delete_software: 'Удалить кошелёк',
  addAccount_card: 'Карта',
  addAccount_card_des: 'Хранит ваши ключи отдельно от телефона',
  addAccount_phone: 'Кошелёк на телефоне',
  addAccount_phone_des: 'Создать новый или восстановить свой',
  walletQuestion_title_walletSwitcher: 'О ваших кошельках',
  walletManagementHelp_des:
    'У каждого кошелька свои монеты и адреса. Всё, что вы видите и отправляете, относится к кошельку, название которого указано вверху.',
  walletManagement_title_editWalletLabel: 'Переименовать кошелёк',
  walletManagement_dialog_msg_deleteWallet:
    'Убрать кошелёк этой карты с телефона? Монеты останутся в безопасности на карте, и кошелёк можно будет добавить снова. Если вы меняете телефон, сначала добавьте кошелёк на новом.',
  walletManagement_dialog_msg_deleteLostWallet:
    'Убрать кошелёк этой карты с телефона? Возможно, на карте его больше нет. Тогда монеты вернёт только фраза восстановления.',
  cmm_cardId: 'Номер карты',
  cmm_walletName: 'Название',
  cmm_edit_success: 'Название сохранено',
  cmm_delete_success: 'Кошелёк убран',
  accounts_error_delete: 'Не удалось убрать кошелёк. Попробуйте ещё раз.',

  cardSettings_title: 'Настройки карты',
  cardSettings_des: 'Привязка, адреса, сброс',
  cardSettings_title_card: 'На карте',
  cardSettings_title_devices: 'Телефоны',
  cardSettings_title_account: 'Кошелёк',
  cardSettings_con_title_resetCard: 'Сбросить карту',
  tv_setting_allow_new_pairing_str: 'Новые телефоны',
  set_btn_title_allowNewPairing: 'Разрешить новые телефоны',
  set_btn_des_allowNewPairing:
    'Тогда любой, кто знает пароль привязки, сможет привязать к этой карте свой телефон.',
  tv_setting_show_full_address_str: 'Адреса на карте',
  tv_setting_enable_full_address_str: 'Адреса целиком',
  set_btn_des_fullAddress: 'Перед подтверждением карта покажет адрес до последнего символа.',
  st_title_pairing_password: 'Пароль привязки',
  st_description_pairing_password:
    'Введите его на телефоне, который хотите привязать к этой карте. Никому его не сообщайте.',
  dialog_setting_plz_allow_new_pairing_device_title:
    'Сейчас карта не принимает новые телефоны. Сначала разрешите их.',
  deviceManagement_title: 'Привязанные телефоны',
  deviceManagement_des:
    'Эти телефоны могут пользоваться картой %{cardId}. Чтобы убрать телефон, смахните строку или нажмите на неё.',
  deviceManagement_btn_remove: 'Убрать %{phone}',
  current_device: 'Этот телефон',
  dialog_deviceManagement_removeDevice_content:
    'Убрать %{phone}? Снова пользоваться этой картой он сможет только с паролем привязки.',

  pls_recovery_wallet_alert_title: 'Восстановите кошелёк',
  restoreHotWallet_des:
    'На этом телефоне нет ключей этого кошелька. Их вернёт его фраза восстановления. Если вы сменили телефон, оставьте старый у себя: с него ещё можно отправить монеты.',
  btn_maybeLater: 'Не сейчас',
  restoreHotWallet_btn_restore: 'Восстановить',
  restoreHotWallet_toast_restored: 'Кошелёк восстановлен',
  repairCard_title: 'Привяжите карту снова',
  repairCard_des:
    'Карта может не узнать этот телефон. Держите её под рукой, чтобы привязать снова. Если вы сменили телефон, оставьте старый у себя, пока здесь не заработают все ваши кошельки.',
  repairCard_btn: 'Привязать',
  repairCard_toast_paired: 'Карта привязана',
  repairCard_noWallet_title: 'Эта карта пуста',
  repairCard_noWallet_des:
    'Карту сбросили, поэтому её кошелёк на этом телефоне недоступен. Восстановите кошелёк на карте по фразе восстановления или возьмите другую карту из того же комплекта.',
};

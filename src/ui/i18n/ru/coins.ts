/*
 * Holds the Russian texts for choosing coins, adding a token by its contract address, and sorting,
 * hiding or deleting entries of the coin list. A thread runs through them: the list decides what
 * is visible, not what is owned, so a coin removed from it keeps its balance and returns when
 * added again. The Cardano reset is the exception, since there the card itself is wiped and the
 * text warns against it without a recovery phrase. Keep that difference clear when editing either
 * group.
 */
import type { coins as english } from '../en/coins';

/**
 * One coin has its own key, yet addCoin_btn_addMany still needs the singular form, because Russian
 * 21 takes it: «Добавить 21 монету», against «2 монеты» and «5 монет». In the two Bitcoin answers
 * each \n starts a new row, and the prefixes bc1p, bc1q, 3 and 1 must stay exact because the
 * reader compares them with a real address. The answers differ on purpose: bc1q can be added in
 * the first but cannot be shown in the phone variant. Some deletion texts repeat the name slot, so
 * each occurrence has to read well with an undeclined name.
 */
export const coins: Record<keyof typeof english, string> = {
  title_add_coin: 'Добавить монеты',
  addCoin_btn_addOne: 'Добавить 1 монету',
  addCoin_btn_addMany: 'Добавить %{count|# монету|# монеты|# монет}',
  addCoin_label_all: 'Все',
  addCoin_btn_showNetworks: 'Все сети',
  addCoin_chips_addNetwork: 'Добавить сеть',
  addCoin_label_added: 'Добавлено',
  addCoin_label_uvoOnly: 'Нет на карте M',
  addCoin_label_needsUpdate: 'Нужно обновить карту',
  addCoin_label_needsReset: 'Нужно сбросить карту',
  addCoin_des_howTo:
    'Выберите монеты, которые хотите видеть. Если монеты здесь не видно, она не потеряна: добавьте её, и появится баланс.',
  addCoin_des_tokensShow: 'Токен появится, когда вы его добавите.',
  AddCoin_des_tokenNotFound: 'Не нашли свой токен?',
  manageWallet_btn_addCustomToken: 'Добавить токен вручную',
  addTokenBitcoin_con_tips: 'У Bitcoin несколько видов адресов.',
  AddCoinFAQ_btn_learnmore: 'Подробнее',
  AddCoinFAQ_des_btc:
    'У каждого вида свои адреса и свой баланс. Если прежний баланс не виден, добавьте нужный вид. Его подскажет начало адреса:\nbc1p — Bitcoin Taproot\nbc1q — Bitcoin Native SegWit\n3 — и Bitcoin, и Bitcoin SegWit\n1 — здесь такой баланс не показать\nЕсли не знаете, добавьте все виды.',
  AddCoinFAQ_des_btcOnPhone:
    'У каждого вида свои адреса и баланс. Если прежний баланс не виден, посмотрите на начало его адреса:\nbc1p — добавьте Bitcoin Taproot\n3 — добавьте Bitcoin SegWit\n3 с карты M, bc1q или 1 — здесь его не показать\nМонеты в безопасности: они по-прежнему видны в кошельке, которым вы пользовались раньше. Если он был на карте, которой у вас больше нет, восстановите его на новой карте по фразе.',
  addTokenCardano_con_tips: 'Токены Cardano появятся сами, как только в кошельке будет Cardano.',
  tv_setting_reset_card_str: 'Сбросьте карту',
  ada_1_des_resetcard:
    'Карту настроили до того, как она научилась работать с Cardano. Чтобы добавить эту монету, сбросьте карту и восстановите кошелёк по фразе восстановления. Если фразы нет, не сбрасывайте карту: монеты будут потеряны.',

  addToken_title: 'Добавить токен вручную',
  addToken_label_network: 'Сеть',
  addToken_label_contract: 'Адрес контракта',
  addToken_label_placeholder: 'С сайта самого токена',
  addToken_risk_malicious:
    'Этот токен — известное мошенничество. Не добавляйте его и не делайте того, что в нём написано.',
  addToken_risk_spam: 'Известно, что этот токен — спам. Он ничего не стоит.',
  addToken_risk_warning: 'На этот токен есть жалобы. Убедитесь, что это именно тот, который вам нужен.',
  addToken_des_trust:
    'Создать токен с любым названием может кто угодно. Возьмите адрес на сайте самого токена.',
  addToken_error_format: 'Это не адрес контракта в сети %{network}. Проверьте его или выберите другую сеть.',
  addToken_error_notFound: 'Токен там не найден. Проверьте адрес, сеть и подключение к интернету.',
  addToken_des_decimals: '%{symbol} · %{decimals|# знак|# знака|# знаков} после запятой',
  selectNetwork_title: 'Выберите сеть',
  selectNetwork_searchBar_placeText: 'Поиск сети',

  title_manage: 'Ваши монеты',
  manage_btn_show: 'Показать %{name}',
  manage_btn_hide: 'Скрыть %{name}',
  manage_btn_delete: 'Удалить %{name}',
  manage_btn_sort: 'Сортировка',
  manage_des_swipe: 'Чтобы удалить монету, смахните её в сторону.',
  manage_des_hidden: 'Скрытые монеты не видны в истории.',
  btn_delete: 'Удалить',
  btn_continue: 'Продолжить',
  dialog_title_deleting_coin_existed_token_formatted:
    'Удалить %{name} из этого списка? Монеты останутся в безопасности. Чтобы увидеть их, добавьте %{name} снова.',
  dialog_msg_deleting_coin_existed_token_formatted:
    'В %{name} оплачиваются комиссии токенов этой сети. Сначала удалите все токены %{name} или просто скройте %{name}.',
  walletManagement_dialog_msg_hideCardanoToken:
    'Пока на вашем адресе есть %{name}, монета вернётся после удаления. Скрыть её?',
  walletManagement_dialog_msg_deleteCardanoAssets:
    'Удалить Cardano и все токены Cardano из этого списка? Монеты останутся в безопасности. Чтобы увидеть их, добавьте Cardano снова.',
  cmm_sortBy: 'Сортировка',
  walletManagement_sort_valueDesc: 'По стоимости',
  walletManagement_sort_blockchain: 'По сети',
  walletManagement_sort_custom: 'Свой порядок',
};

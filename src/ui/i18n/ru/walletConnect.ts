/*
 * Words a WalletConnect session in Russian, in the order a person meets it: scanning the code,
 * waiting for the site, choosing networks and addresses, staying connected, and answering
 * requests. Most of the failure texts name the next step, such as loading a new code or correcting
 * the phone's clock, so the reason has to be known before a text is picked.
 */
import type { walletConnect as english } from '../en/walletConnect';

/**
 * WC2_0_error_cardChains means the card cannot sign for the network, WC2_0_error_chains that the
 * wallet does not know it. WC2_0_error_chainOfRequest shows %{chainId} because a network absent
 * from the wallet may have no name to show; the others use %{chainName}. In WC2_0_des_noAddress
 * the name stands before a colon, so it needs no Russian case ending: «Polygon: нет в вашем
 * кошельке». WC2_0_des_keepConnection asks for the page to stay open because the site's requests
 * appear there.
 */
export const walletConnect: Record<keyof typeof english, string> = {
  wallet: 'Кошелёк',
  WC2_0_des_scan: 'Отсканируйте код WalletConnect, который сайт или магазин показывает на другом экране.',
  WC2_0_error_unknownCode:
    'Это не код WalletConnect. Выберите на сайте «WalletConnect» и отсканируйте код, который появится.',
  WC2_0_des_connecting: 'Ждём сайт…',
  WC2_0_title_notConnected: 'Нет подключения',
  WC2_0_error_ended: 'Подключение к этому сайту больше не действует. Вернитесь на сайт и подключитесь снова.',
  WC2_0_error_timeout: 'Сайт не ответил. Возможно, его код устарел: загрузите на сайте новый.',
  WC2_0_error_phoneTime: 'Установите на телефоне верные дату и время, затем отсканируйте код ещё раз.',
  WC2_0_error_noWallet: 'Сначала нужен кошелёк. Настройте его и откройте ссылку сайта ещё раз.',
  WC2_0_error_usedCode: 'Этот код уже использован. Загрузите на сайте новый.',
  WC2_0_error_cardChains: 'Сайту нужна сеть, для которой эта карта не может подписывать.',
  WC2_0_error_chains: 'Сайту нужна сеть, которой этот кошелёк не знает.',
  WC2_0_btn_scanAgain: 'Сканировать снова',

  WC2_0_des_request: 'Этот сайт хочет подключиться к вашему кошельку.',
  WC2_0_label_selectBlockchain: 'Сети',
  WC2_0_error_sorryQuendalionNotSupport:
    'WalletConnect здесь не работает с сетями этого сайта. Если он на Solana, откройте его в разделе «Обзор» и выберите Solana справа внизу.',
  WC2_0_label_addresses: 'Что увидит сайт',
  WC2_0_btn_editAddresses: 'Изменить',
  WC2_0_des_noAddress: '%{chainName}: нет в вашем кошельке',
  WC2_0_error_selectOneAddressEveryChain: 'Выберите хотя бы один адрес в каждой сети.',
  WC2_0_des_accessAndHint:
    'Сайт увидит эти адреса и всё, что на них есть, и сможет запрашивать подпись. Без вашего подтверждения ничего не уйдёт.',
  WC2_0_btn_connect: 'Подключиться',
  WC2_0_error_notConnected: 'Подключиться не удалось. Загрузите на сайте новый код и попробуйте ещё раз.',

  cmm_connected: 'Подключено',
  dialog_title_reconnect: 'Отключено',
  WC2_0_des_keepConnection:
    'Не закрывайте эту страницу, пока пользуетесь сайтом. Его запросы появятся здесь.',
  disconnect_from_wallet_connect: 'Отключиться',
  WC2_0_des_backToDapp: 'Готово. Вернитесь на сайт.',
  WC2_0_title_notSupport: 'Здесь это невозможно',
  WC2_0_error_chainOfRequest:
    'Сайт запросил сеть %{chainId}, которой ещё нет в этом кошельке. Откройте сайт в разделе «Обзор»: там он сможет предложить её добавить.',
  WC2_0_error_noContracts: 'Сайт хочет создать контракт. Ваш кошелёк этого не умеет.',
  WC2_0_title_switch: 'Использовать также %{chainName}?',
  WC2_0_des_switch: 'Сайт увидит ваш адрес в этой сети и сможет запрашивать подпись.',

  walletConnectQuestion_title: 'Что такое WalletConnect?',
  walletConnectQuestion_des:
    'Он подключает этот кошелёк к сайту на другом экране. Сайт просит, вы решаете здесь, а ключи остаются на месте.',
};

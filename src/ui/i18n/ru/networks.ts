/*
 * Words the management of EVM networks the user adds by RPC URL: listing, adding, editing and
 * removing them. It also covers showing balances on the card and adding coins to the wallet. The
 * error texts are split by cause, so that the user learns which field or which choice to change.
 */
import type { networks as english } from '../en/networks';

/**
 * Three refusals concern a network that already exists: addNetwork_error_officialChain when the
 * app has it built in, addNetwork_error_officialName when just the name is taken, and
 * addNetwork_error_ownNetwork when the user added it before; each advises a different next step.
 * addNetwork_error_node covers two causes, a silent server and one that belongs to another chain,
 * which is why it asks to check both URL and ID. The card balance messages also differ: unknown
 * leaves the card as it was, stale writes the last known balances, and the third confirms today's.
 * manageWallet_alert_replaceCustomEvm quotes the button «Понятно», so that label must match.
 */
export const networks: Record<keyof typeof english, string> = {
  settings_title_customNetworks: 'Сети',
  customNetworks_title: 'Сети',
  customNetworks_title_empty: 'Своих сетей пока нет',
  customNetworks_des_customNetworkIsEmpty:
    'Добавьте любую сеть EVM по её RPC URL. Её монета появится в вашем кошельке.',
  customNetworks_errorMessage_rpcIsAbnormal: 'RPC URL не отвечает',
  customNetworks_btn_edit: 'Изменить %{name}',
  customNetworks_btn_add: 'Добавить сеть',
  customNetworks_btn_delete: 'Убрать %{name}',
  customNetworks_title_delete: 'Убрать %{name}?',
  customNetworks_des_delete:
    'Ваши монеты там останутся в безопасности. Чтобы видеть или отправлять их здесь, сеть нужно будет добавить снова.',
  customNetworks_btn_confirmDelete: 'Убрать',
  Search: 'Поиск',
  AddCoin_des_noMatchingResult: 'Ничего не найдено',
  customNetwork_des_searchAgain: 'Попробуйте другое название или ID сети.',

  editNetwork_title: 'Изменить сеть',
  editNetwork_btn_save: 'Сохранить',
  editNetwork_toast_saved: 'Сохранено',
  addNetwork_btn_add: 'Добавить сеть',
  addNetwork_label_explorer: 'Обозреватель блоков (необязательно)',
  addNetwork_des_trustNode:
    'Указывайте только тот RPC URL, которому доверяете: его сервер видит ваши адреса и сообщает ваш баланс.',
  addNetwork_error_name: 'Введите название сети.',
  addNetwork_error_symbol: 'Введите символ валюты.',
  addNetwork_error_url: 'Введите полный адрес, который начинается с https://',
  addNetwork_error_node: 'Этот RPC URL не отвечает или относится к другой сети. Проверьте URL и ID сети.',
  addNetwork_error_chainId: 'Введите ID сети целым числом.',
  addNetwork_error_officialChain: 'Эта сеть в приложении уже есть. Просто добавьте её монету.',
  addNetwork_error_officialName: 'В приложении уже есть сеть с таким названием. Выберите другое.',
  addNetwork_error_ownNetwork: 'Вы уже добавляли эту сеть. Измените её в своём списке.',
  manageWallet_alert_replaceCustomEvm:
    'Теперь приложение само поддерживает %{networkName}. «Понятно» заменит сеть, которую добавили вы. Ваши монеты и контакты там перейдут в новую.',

  settings_title_updateCardBalances: 'Показать балансы на карте',
  settings_toast_cardBalances_unknown: 'Не удалось загрузить ваши балансы. На карте осталось то, что было.',
  settings_toast_cardBalances_stale: 'На карте последние известные балансы',
  settings_toast_updateCardBalances: 'На карте теперь сегодняшние балансы',
  addCoin_toast_added: 'Добавлено в кошелёк',
  addCoin_error_failed: 'Добавить не удалось. В кошельке ничего не изменилось. Попробуйте ещё раз.',
  addCoin_error_otherWallet: 'Этот кошелёк не может хранить %{coinName}. Карты Uvo и Ro могут.',
  addCoin_error_retired: 'Приложение больше не поддерживает %{coinName}.',
  addCoin_error_networkGone: 'Её сети больше нет в приложении. Сначала добавьте сеть.',
  addCoin_error_unknown: 'Эта версия приложения ещё не знает эту монету. Обновите приложение.',
};

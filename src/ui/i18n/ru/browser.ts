/*
 * Gives the Russian wording for connecting a site to the wallet, adding a token a site proposes,
 * searching, handling tabs and warning about perpetual contracts. It is a constant lookup table
 * whose keys are dictated by the English one.
 */
import type { browser as english } from '../en/browser';

/**
 * The perpetual contracts warning carries an opening and closing a tag around «Подробнее», while
 * the address sits under a separate key; keep the tag pair intact when rewording, as it marks
 * which words form the link. The symbol and site slots take outside names, so the sentences must
 * read correctly with an undeclined name of unknown gender.
 */
export const browser: Record<keyof typeof english, string> = {
  browser_title_connect: 'Подключиться к этому сайту?',
  browser_des_connect:
    'Сайт увидит этот адрес и всё, что на нём есть, и сможет запрашивать подпись. Без вашего подтверждения ничего не уйдёт.',
  browser_btn_connect: 'Подключиться',
  browser_des_noAccount: 'В этой сети у вас нет адреса',
  browser_title_watchToken: 'Показывать %{symbol} в кошельке?',
  browser_des_watchToken:
    'Этот токен предлагает %{site}. Создать токен может кто угодно, и назвать его можно как угодно. Добавляйте его, только если он вам знаком.',
  browser_toast_noContracts: 'Сайт %{site} хочет создать контракт. Ваш кошелёк этого не умеет.',
  browser_toast_noPairing:
    'WalletConnect здесь не нужен. В первом списке на сайте выберите «Quendalion» или «MetaMask».',
  cmm_notActivate: 'Ещё нет в кошельке',
  cmm_activateToUseService: 'Чтобы пользоваться %{chainName} здесь, добавьте эту сеть в кошелёк.',
  btn_reveal: 'Добавить',

  browser_search: 'Поиск или адрес сайта',
  browser_search_nothing: 'Подсказок нет. Но можно искать в интернете.',
  browser_error_phrase: 'Это похоже на фразу восстановления. Вводите её, только чтобы восстановить кошелёк.',
  browser_btn_more: 'Ещё',
  browser_sharelink: 'Поделиться',
  browser_backBrowserHome: 'Вкладки',
  browserPage_title: 'Вкладки',
  browserPage_des: 'Открытые сайты остаются здесь, пока вы их не закроете.',
  browserPage_btn_search: 'Найти',
  browserPage_btn_new: 'Новая вкладка',
  browserPage_btn_close: 'Закрыть %{name}',

  mk_btn_notice_perpetualContracts: 'Бессрочные контракты — это риск',
  mk_btn_warning_perpetualContracts:
    'При торговле на заёмные деньги даже небольшое движение цены может забрать всё, что вы вложили. Сервис принадлежит другой компании. <a>Подробнее</a>',
  mk_link_warning_perpetualContracts_knowMore: 'https://orderly.network/docs/introduction/trade-on-orderly',
};

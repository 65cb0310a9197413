/*
 * Provides the Russian texts of the main wallet screen: the total and its chart, the state of
 * loading, the buttons to send, receive, buy and swap, the warnings about missing backups and
 * ending support, and the coin picker for sending. The loading texts keep apart having no
 * internet, an incomplete load, a failed refresh and a load still running, and
 * wallet_con_des_knownAt tells how old the shown figures are. Amounts can thus stay on the screen
 * while the words say how far to rely on them.
 */
import type { wallet as english } from '../en/wallet';

/**
 * Two endings must not be mixed up. When support stops, the coins live on and can be moved to
 * another wallet or reached with the recovery phrase; when a network closes, they are lost in
 * every wallet unless swapped before the date. Each ending has one text for before and one for
 * after. %{date} follows «до» and «после» and also opens a sentence, so it has to fit all three:
 * «5 марта» does, a month in its dictionary form does not. %{cardIds} stands after a colon, so one
 * card number or several fit without changing the sentence.
 */
export const wallet: Record<keyof typeof english, string> = {
  Total_Asset: 'Все активы',
  wallet_btn_refresh: 'Обновить',
  wallet_btn_notifications: 'Уведомления',
  wallet_con_loading: 'Загружаем балансы',
  wallet_con_ready: 'Кошелёк готов.',
  wallet_btn_detail: 'Подробнее',
  wallet_con_des_swipeChartHint: 'Проведите: нынешние монеты по прежним ценам',
  chart_period_day: '1 день',
  chart_period_week: '1 неделя',
  chart_period_month: '1 месяц',
  wallet_con_title_spot: 'Доступно',
  wallet_con_title_staked: 'В стейкинге',

  wallet_con_des_lookingForAddresses: 'Всё ещё ищем монеты на других ваших адресах.',
  wallet_con_des_addressesOnCard: 'С картой можно поискать монеты и на других ваших адресах.',
  wallet_btn_searchWithCard: 'Проверить',
  wallet_toast_noMoreMoneyFound: 'Других монет не найдено.',
  wallet_con_title_offline: 'Нет интернета.',
  wallet_con_title_incomplete: 'Загрузилось не всё. Монеты в безопасности.',
  wallet_con_title_notRefreshed: 'Обновить не удалось.',
  wallet_con_title_awaited: 'Загрузка ещё идёт.',
  wallet_con_des_knownAt: 'Показаны данные на %{time}.',

  wallet_btn_send: 'Отправить',
  send_optionModal_subtitle1: 'На адрес',
  send_optionModal_des1: 'Монеты и токены, в их сети.',
  send_optionModal_subtitle2: 'На банковский счёт',
  send_optionModal_des2: 'Продать монеты и получить деньги на счёт.',
  wallet_btn_receive: 'Получить',
  receive_optionModal_subtitle1: 'На ваш адрес',
  receive_optionModal_des1: 'Монеты и токены, в их сети.',
  receive_optionModal_subtitle2: 'С банковского счёта',
  receive_optionModal_des2: 'Деньги, которые вам переводят, приходят монетами.',
  wallet_btn_buy: 'Купить',
  wallet_btn_swap: 'Обменять',
  wallet_button_manage: 'Изменить',
  cmm_label_stock: 'Акция',

  wallet_con_title_empty: 'Монет пока нет',
  wallet_con_des_empty: 'Выберите монеты, которые хотите здесь видеть.',
  wallet_con_des_nonRecovered:
    'Создайте кошелёк или восстановите свой. После этого здесь появятся ваши монеты.',
  wallet_afterRecovery_btn: 'Добавить монеты',
  wallet_hint_hideAmounts: 'Скрывает все суммы',
  wallet_hint_showAmounts: 'Показывает все суммы',
  wallet_afterRecovery_content: 'Остальные монеты целы, но в сумму не входят.',

  wallet_onlyCopy_content:
    'Ваш кошелёк есть только на этой карте, и фразы восстановления нет. Сделайте копию, прежде чем получать монеты.',
  wallet_emptiedCopy_content:
    'Карты без кошелька: %{cardIds}. Если у вас нет ни фразы восстановления, ни другой резервной карты, то основная карта — единственная копия.',
  wallet_onlyCopy_btn: 'Добавить карту',

  wallet_con_title_stopSupportSoon: 'Некоторые ваши монеты скоро перестанут поддерживаться.',
  wallet_con_btn_more: 'Подробнее',
  wallet_con_des_stopSupport: 'Больше не поддерживается',
  wallet_faq_title_stopSupport: 'Монеты без поддержки',
  wallet_faq_des_stopSupport:
    'Переведите эти монеты в другой кошелёк до указанной даты. После неё их нельзя будет ни увидеть, ни отправить здесь, а без фразы восстановления доступа к ним не будет совсем.',
  walletManagement_des_stopSupportSoon: 'Поддерживается до %{date}',
  wallet_con_title_networkCloses:
    '%{date} сеть %{coin} закроется навсегда. Монеты, которые вы не обменяете до этого, пропадут.',
  wallet_faq_des_networkCloses:
    'Обменяйте эти монеты до указанной даты. Потом их сеть закроется навсегда, и всё, что в ней осталось, пропадёт — в любом кошельке.',
  wallet_faq_des_networkClosed:
    'Сеть этих монет закрылась навсегда. То, что в ней оставалось, потеряно в любом кошельке.',
  wallet_faq_des_supportEnded:
    'Эти монеты здесь больше не поддерживаются. С фразой восстановления они доступны в кошельке, который их поддерживает.',
  walletManagement_des_networkCloses: 'Пропадёт после %{date}',

  settings_title_affiliateprogram_url: 'https://quendalion.example/affiliates',

  select_address: 'Выберите адрес',
  Search_or_enter: 'Название или символ',
  sendSelectCoin_title: 'Отправить',
  sendSelectCoin_nothing: 'Отправлять пока нечего',
  sendSelectCoin_nothing_des: 'Монеты, которые придут в ваш кошелёк, можно будет отправить отсюда.',
  selectCoin_des_replaced: '%{symbol} здесь нет, поэтому выбрана другая монета.',
  sendSelectCoin_noResult: 'Монета не найдена',
  sendSelectCoin_noResult_des: 'Попробуйте полное название на английском или символ, например BTC.',
};

/*
 * Words the page of a single coin in Russian: its history, its market figures and news, the
 * company share behind some tokens, the XRP reserve and the way into staking. An empty history and
 * a failed load have separate texts, because only the second one can be helped by refreshing.
 */
import type { tokenPage as english } from '../en/tokenPage';

/**
 * tokenPage_des_noHistoryHere adds that such coins may lie at another address, for someone who
 * expected to find them here. The footnote takes three values: ABC, 1.02 and XYZ give «1 ABC ≈
 * 1.02 XYZ», which shows why one token can stand for more than one share. The token's and the
 * company's capitalisation read alike in Russian but keep separate keys, so either can be reworded
 * alone.
 */
export const tokenPage: Record<keyof typeof english, string> = {
  tokenPage_btn_more: 'Ещё',
  tokenPage_btn_previous: 'Предыдущий адрес',
  tokenPage_btn_next: 'Следующий адрес',
  tokenPage_title_history: 'История',
  tokenPage_btn_explorer: 'Открыть в обозревателе блоков',
  tokenPage_des_noHistory: 'Операций пока нет. Они появятся здесь.',
  tokenPage_des_noHistoryHere:
    'На этом адресе операций пока нет. Если такие монеты были у вас в другом кошельке, возможно, они остались там, на другом адресе.',
  tokenPage_des_otherNetworks: '%{symbol} в других сетях появятся, когда вы их добавите.',
  tokenPage_des_historyFailed:
    'Не удалось загрузить последние операции. Обновите, чтобы попробовать ещё раз.',
  tokenPage_error_noExplorerUrl:
    'У этой сети ещё нет обозревателя блоков. Добавьте его в своём списке сетей.',
  tokenPage_con_label_marketPrice: 'Рыночная цена',
  tokenPage_con_label_convertedShares: 'Сколько это в акциях',
  tokenPage_ondoConversion_modal_text:
    'За этим токеном стоят акции компании. Дивиденды вкладываются снова, поэтому со временем за одним токеном стоит больше одной акции.',
  tokenPage_ondoConversion_modal_footnote: '1 %{symbol} ≈ %{multiplier} %{ticker}',
  tokenPage_con_title_news: 'Новости',
  tokenPage_con_label_underlyingStockName: 'Компания',
  tokenPage_con_label_underlyingTicker: 'Акция',
  tokenPage_con_label_underlyingStockPrice: 'Цена акции',
  tokenPage_con_label_underlyingMarketCap: 'Капитализация',
  tokenPage_con_label_conversionRatio: 'Один токен — это',
  tokenPage_con_label_marketCapRank: 'Место в рейтинге',
  tokenPage_con_label_marketCap: 'Капитализация',
  tokenPage_con_label_volume24h: 'Объём за сутки',
  tokenPage_con_label_change7d: 'За 7 дней',
  tokenPage_con_label_change30d: 'За 30 дней',
  tokenPage_btn_market: 'График и показатели %{symbol}',
  market_btn_allNews: 'Показать все',
  market_btn_allContracts: 'Показать все сети',
  market_des_noChart: 'Для этого периода графика нет.',
  tokenPage_reservedBalance_des: '%{amount} %{symbol} остаются в резерве',
  sk_1_con_button_learnMore: 'Подробнее',
  tokenPage_reservedBalance_modal_title: 'Почему часть XRP остаётся в резерве',
  tokenPage_reservedBalance_modal_text:
    'XRP Ledger держит в резерве небольшую часть каждого аккаунта и ещё немного за каждый токен на нём. Эти XRP ваши, но отправить их нельзя, пока аккаунт существует.',
  tokenPage_con_label_earn: 'Доход',
  tokenPage_con_btn_goToStaking: 'Начать',
  tokenPage_con_btn_openStaking: 'Открыть',
};

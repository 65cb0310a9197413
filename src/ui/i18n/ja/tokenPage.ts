/*
 * Japanese texts for the page of a single coin: its history, its market figures, and parts for
 * particular tokens, such as those that stand for shares or the reserve of an XRP account. Missing
 * history has separate wordings: nothing has happened yet, nothing has happened on this address
 * though coins may lie on another, or the latest transactions failed to load. The last one keeps a
 * failure from being taken for an empty history.
 */
import type { tokenPage as english } from '../en/tokenPage';

/**
 * tokenPage_ondoConversion_modal_footnote reads as shares per token: with ABCx, 1.02 and ABC it
 * gives 1 ABCx ≈ 1.02 ABC. The ratio drifts above 1 as dividends are reinvested, so a token and a
 * share do not have the same price, and tokenPage_con_label_marketPrice and
 * tokenPage_con_label_underlyingStockPrice must stay distinct labels.
 */
export const tokenPage: Record<keyof typeof english, string> = {
  tokenPage_btn_more: 'その他',
  tokenPage_btn_previous: '前のアドレス',
  tokenPage_btn_next: '次のアドレス',
  tokenPage_title_history: '履歴',
  tokenPage_btn_explorer: 'ブロックエクスプローラーで表示',
  tokenPage_des_noHistory: 'まだ入出金はありません。取引があると、ここに表示されます。',
  tokenPage_des_noHistoryHere:
    'このアドレスでの入出金はまだありません。別のウォレットでこのコインをお持ちだった場合、そちらのアドレスに残っていることがあります。',
  tokenPage_des_otherNetworks: '別のネットワークの%{symbol}は、追加すると表示されます。',
  tokenPage_des_historyFailed: '最新の取引を読み込めませんでした。更新してもう一度お試しください。',
  tokenPage_error_noExplorerUrl:
    'このネットワークには、ブロックエクスプローラーがまだ登録されていません。ネットワークの一覧で追加してください。',
  tokenPage_con_label_marketPrice: '市場価格',
  tokenPage_con_label_convertedShares: '相当する株数',
  tokenPage_ondoConversion_modal_text:
    'このトークンは、企業の株式に相当します。配当が再投資されるため、1トークンに相当する株数は、少しずつ1株を上回っていきます。',
  tokenPage_ondoConversion_modal_footnote: '1 %{symbol} ≈ %{multiplier} %{ticker}',
  tokenPage_con_title_news: 'ニュース',
  tokenPage_con_label_underlyingStockName: '企業',
  tokenPage_con_label_underlyingTicker: '銘柄コード',
  tokenPage_con_label_underlyingStockPrice: '株価',
  tokenPage_con_label_underlyingMarketCap: '株式時価総額',
  tokenPage_con_label_conversionRatio: '1トークンの株数',
  tokenPage_con_label_marketCapRank: '時価総額順位',
  tokenPage_con_label_marketCap: '時価総額',
  tokenPage_con_label_volume24h: '1日の取引高',
  tokenPage_con_label_change7d: '7日の変動',
  tokenPage_con_label_change30d: '30日の変動',
  tokenPage_btn_market: '%{symbol}のチャートと数値',
  market_btn_allNews: 'すべて表示',
  market_btn_allContracts: 'すべてのネットワークを表示',
  market_des_noChart: 'この期間のチャートはありません。',
  tokenPage_reservedBalance_des: '%{amount} %{symbol}は準備金です',
  sk_1_con_button_learnMore: '詳しく見る',
  tokenPage_reservedBalance_modal_title: 'XRPの準備金とは',
  tokenPage_reservedBalance_modal_text:
    'XRP Ledgerでは、どのアカウントも少額のXRPを準備金として残します。トークンを保有すると、その分だけ準備金が増えます。準備金もご自身のものですが、アカウントがある間は送金できません。',
  tokenPage_con_label_earn: '運用',
  tokenPage_con_btn_goToStaking: '始める',
  tokenPage_con_btn_openStaking: '開く',
};

/*
 * Supplies the Korean texts of a single token's page: its history, market figures, news, the
 * reserve held back on an account and, for tokens that stand for shares, the company and the
 * conversion. Figures arrive through placeholders and their labels are fixed.
 */
import type { tokenPage as english } from '../en/tokenPage';

/**
 * The conversion footnote reads from token to share: symbol ABCx, multiplier 1.02 and ticker ABC
 * give "1 ABCx ≈ 1.02 ABC". The reserve line takes any symbol, but the title and text of its
 * explanation name XRP and the XRP Ledger outright, so they fit no other coin.
 */
export const tokenPage: Record<keyof typeof english, string> = {
  tokenPage_btn_more: '더보기',
  tokenPage_btn_previous: '이전 주소',
  tokenPage_btn_next: '다음 주소',
  tokenPage_title_history: '내역',
  tokenPage_btn_explorer: '탐색기에서 보기',
  tokenPage_des_noHistory: '아직 주고받은 코인이 없어요. 거래가 여기에 표시돼요.',
  tokenPage_des_historyFailed: '최근 거래를 불러오지 못했어요. 새로고침해 다시 시도하세요.',
  tokenPage_error_noExplorerUrl:
    '이 네트워크에는 아직 탐색기가 없어요. 네트워크 목록에서 탐색기 주소를 추가하세요.',
  tokenPage_con_label_marketPrice: '시장 가격',
  tokenPage_con_label_convertedShares: '이 토큰에 해당하는 주식',
  tokenPage_ondoConversion_modal_text:
    '이 토큰은 한 회사의 주식을 나타내요. 배당금이 다시 투자되기 때문에, 토큰 한 개가 천천히 주식 한 주보다 많은 양을 나타내게 돼요.',
  tokenPage_ondoConversion_modal_footnote: '1 %{symbol} ≈ %{multiplier} %{ticker}',
  tokenPage_con_title_news: '뉴스',
  tokenPage_con_label_underlyingStockName: '회사',
  tokenPage_con_label_underlyingTicker: '종목',
  tokenPage_con_label_underlyingStockPrice: '주가',
  tokenPage_con_label_underlyingMarketCap: '주식 시가총액',
  tokenPage_con_label_conversionRatio: '토큰 1개당 주식',
  tokenPage_con_label_marketCapRank: '시가총액 순위',
  tokenPage_con_label_marketCap: '시가총액',
  tokenPage_con_label_volume24h: '하루 거래량',
  tokenPage_con_label_change7d: '7일 변동',
  tokenPage_con_label_change30d: '30일 변동',
  tokenPage_btn_market: '%{symbol} 차트와 수치',
  market_btn_allNews: '모두 보기',
  market_btn_allContracts: '모든 네트워크 보기',
  market_des_noChart: '이 기간의 차트가 없어요.',
  tokenPage_reservedBalance_des: '준비금 %{amount} %{symbol}',
  sk_1_con_button_learnMore: '자세히 보기',
  tokenPage_reservedBalance_modal_title: 'XRP 일부가 준비금으로 남는 이유',
  tokenPage_reservedBalance_modal_text:
    'XRP Ledger는 모든 계정의 일부를 준비금으로 묶어 두고, 보유한 토큰마다 더 묶어 둬요. 준비금은 내 것이지만, 계정이 있는 동안에는 보낼 수 없어요.',
};

import { isCustomEvm } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { type CoinMarketInfo, getCoinMarketService } from '@/services/market/coinMarketService';
import { getMarketDataService } from '@/services/market/marketDataService';
import { getOndoMarketDataService } from '@/services/market/ondoMarketData';
import { getFollowinNewsService, type RelatedNewsArticle } from '@/services/news/followinNewsService';
import { filterRecentArticles, isSameLanguage } from '@/services/news/relatedNews';
import { i18n } from '@/ui/i18n/i18n';
import { useAnswer } from '@/utils/hooks/useTask';

async function loadRelatedNews(symbol: string): Promise<RelatedNewsArticle[]> {
  try {
    const articles = await getFollowinNewsService().searchNewsByKeyword(symbol, i18n.locale);
    return filterRecentArticles(
      articles.filter(({ sourceLang }) => isSameLanguage(sourceLang, i18n.locale)),
      Date.now(),
    );
  } catch (error) {
    console.warn('useRelatedNewsUseCase >> loadRelatedNews error: ', error);
    SentryWrapper.reportError(error, { domain: SentryDomain.APICall, caller: 'loadRelatedNews' });
    throw error;
  }
}

interface Coin {
  coinType: CoinType;
  symbol: string;
  givenCoinMarket?: CoinMarketInfo;
}

/** What else there is to know of a coin. Each part shows when it has come; none waits for another. */
export function useCoinMarketData({ coinType, symbol, givenCoinMarket }: Coin) {
  const isOfficial = !isCustomEvm(coinType);
  const news = useAnswer(() => (symbol ? loadRelatedNews(symbol) : undefined), [symbol]);
  const market = useAnswer(async () => {
    if (givenCoinMarket || !isOfficial) return givenCoinMarket;
    const [info] = await getCoinMarketService().getCoinMarket([coinType]);
    return info;
  }, [coinType]);
  const ondo = useAnswer(async () => {
    if (!isOfficial) return undefined;
    const [found] = await getOndoMarketDataService().getOndoMarketData([coinType]);
    return found;
  }, [coinType]);
  // The prices are stored, and the chart reads them from there.
  const prices = useAnswer(() => getMarketDataService().getMarketData([coinType]), [coinType]);
  return {
    relatedNews: news.data ?? [],
    coinMarket: givenCoinMarket ?? market.data,
    ondoMarketData: ondo.data,
    isChartLoading: prices.loading,
  };
}

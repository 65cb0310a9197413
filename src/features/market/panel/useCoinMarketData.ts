import { useEffect } from 'react';
import { isCustomEvm } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { type CoinMarketInfo, getCoinMarketService } from '@/services/market/coinMarketService';
import { getMarketDataService } from '@/services/market/marketDataService';
import { getOndoMarketDataService } from '@/services/market/ondoMarketData';
import { getFollowinNewsService, type RelatedNewsArticle } from '@/services/news/followinNewsService';
import { filterRecentArticles, isSameLanguage } from '@/services/news/relatedNews';
import { i18n } from '@/ui/i18n/i18n';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { useRetry } from '@/utils/hooks/useRetry';
import { useTask } from '@/utils/hooks/useTask';
import { runAfterNextFrame } from '@/utils/interactions';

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
  isOpen: boolean;
}

/**
 * Market data, prices and news of a coin. Each part is shown as soon as it has loaded. When the panel is
 * opened again, only parts that failed are fetched again, and also while it is open.
 */
export function useCoinMarketData({ coinType, symbol, givenCoinMarket, isOpen }: Coin) {
  const isOfficial = !isCustomEvm(coinType);
  const news = useTask(() => (symbol ? loadRelatedNews(symbol) : undefined));
  const market = useTask(async () => {
    if (givenCoinMarket || !isOfficial) return givenCoinMarket;
    const [info] = await getCoinMarketService().getCoinMarket([coinType]);
    return info;
  });
  const ondo = useTask(async () => {
    if (!isOfficial) return undefined;
    const [found] = await getOndoMarketDataService().getOndoMarketData([coinType]);
    return found;
  });
  // The prices are stored in the database, and the chart reads them from there.
  const prices = useTask(
    async () => {
      const [output] = await getMarketDataService().getMarketData([coinType]);
      return output?.message ? undefined : output;
    },
    { loading: true },
  );
  const all = [news, market, ondo, prices];
  const tasks = useLatestRef(all);
  useEffect(() => {
    if (!isOpen) return undefined;
    return runAfterNextFrame(() => {
      for (const { data, fetch } of tasks.current) if (!data) void fetch();
    });
  }, [isOpen, tasks]);
  useRetry(isOpen && all.find(({ error }) => error)?.error, () => {
    for (const { error, fetch } of tasks.current) if (error) void fetch();
  });
  return {
    relatedNews: news.data ?? [],
    coinMarket: givenCoinMarket ?? market.data,
    ondoMarketData: ondo.data,
    isChartLoading: prices.loading,
  };
}

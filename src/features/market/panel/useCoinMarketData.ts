/*
 * Loads what the coin sheet shows as four separate tasks, so that a slow or failed one doesn't
 * hold up the others. Opening the sheet starts each task that has no data yet, and failed ones are
 * handed to useRetryInSight while it stays open. The loaded prices aren't returned, only whether
 * they are loading, because the chart gets them from the database.
 */
import { useEffect } from 'react';
import { isCustomEvm } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { FetcherError } from '@/services/http/axiosFetcher';
import { requireAnswer } from '@/services/http/unanswered';
import { type CoinMarketInfo, getCoinMarketService } from '@/services/market/coinMarketService';
import { getMarketDataService } from '@/services/market/marketDataService';
import { getOndoMarketDataService } from '@/services/market/ondoMarketData';
import { getFollowinNewsService, type RelatedNewsArticle } from '@/services/news/followinNewsService';
import { filterRecentArticles, isSameLanguage } from '@/services/news/relatedNews';
import { useRetryInSight } from '@/ui/hooks/useRepeatedAnswer';
import { i18n } from '@/ui/i18n/i18n';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { useTask } from '@/utils/hooks/useTask';
import { runAfterNextFrame } from '@/utils/interactions';

/**
 * Throws the error again after reporting it. An empty list would count as data, and the task would
 * then be neither marked as failed nor fetched again.
 */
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
  // Coins of custom networks are not asked for at the market and issuer services, and for them a
  // missing price is no error.
  const isOfficial = !isCustomEvm(coinType);
  const news = useTask(() => (symbol ? loadRelatedNews(symbol) : undefined));
  const market = useTask(async () => {
    if (givenCoinMarket || !isOfficial) return givenCoinMarket;
    const [info] = await getCoinMarketService().getCoinMarket([coinType]);
    return requireAnswer(info, 'the figures of a coin');
  });
  const ondo = useTask(async () => {
    if (!isOfficial) return undefined;
    const [found] = await getOndoMarketDataService().getOndoMarketData([coinType]);
    return requireAnswer(found, 'the issuer of a coin');
  });
  // The prices are stored in the database, and the chart reads them from there.
  const prices = useTask(
    async () => {
      // A message in place of prices fails the task for an official coin, which makes it a
      // candidate for a retry. For a custom one it just ends without data.
      const [output] = await getMarketDataService().getMarketData([coinType]);
      // Many coins of custom networks have no price anywhere.
      if (output?.message && isOfficial) throw new FetcherError(output.message);
      return output?.message ? undefined : output;
    },
    { loading: true },
  );
  const all = [news, market, ondo, prices];
  // The array is new on each render. As a dependency of the effect it would start the tasks over
  // and over; through the ref, the effect runs on opening and still sees the latest data.
  const tasks = useLatestRef(all);
  useEffect(() => {
    if (!isOpen) return undefined;
    return runAfterNextFrame(() => {
      for (const { data, fetch } of tasks.current) if (!data) void fetch();
    });
  }, [isOpen, tasks]);
  const failed = all.filter(({ error }) => error);
  // The first argument is false while closed, 0 if nothing failed, and otherwise the number of
  // failures. Only the failed tasks are fetched, so parts already shown stay as they are.
  useRetryInSight(isOpen && failed.length, () => Promise.all(failed.map(({ fetch }) => fetch())));
  // The prices task starts out as loading, so the chart has its placeholder even before the first
  // request. An error ends that state.
  return {
    relatedNews: news.data ?? [],
    coinMarket: givenCoinMarket ?? market.data,
    ondoMarketData: ondo.data,
    isChartLoading: prices.loading && !prices.error,
  };
}

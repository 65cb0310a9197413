/*
 * Loads news into the store and decides when a new request is needed. A load is skipped while the
 * stored list is under ten minutes old and in the current language, unless it is forced. The
 * language is kept in the key-value store, apart from the list.
 */
import { useCallback } from 'react';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { getMmkv } from '@/platform/keyValueStore';
import { getFollowinNewsService, mapFollowinApiLang } from '@/services/news/followinNewsService';
import { useTypedSelector } from '@/state/hooks';
import { marketActions, selectMarketNewsList, selectMarketNewsListUpdatedMillisAt } from '@/state/market';
import { getStore } from '@/state/store';
import { i18n } from '@/ui/i18n/i18n';
import { useTask } from '@/utils/hooks/useTask';
import { MINUTE } from '@/utils/time';

const LOCALE_KEY = 'news:locale';
export const FRESH_MS = 10 * MINUTE;

const isFresh = (): boolean => {
  // A negative age, after the clock was set back, counts as stale. Otherwise the list would pass
  // as fresh until the clock caught up.
  const age = Date.now() - selectMarketNewsListUpdatedMillisAt(getStore().getState());
  return age >= 0 && age < FRESH_MS && getMmkv().getString(LOCALE_KEY) === mapFollowinApiLang(i18n.locale);
};

/** The stored news, and a function that refreshes them. */
export function useNewsListUseCase() {
  const newsList = useTypedSelector(selectMarketNewsList);
  const { loading, error, fetch } = useTask(async (isForced: boolean) => {
    if (!isForced && isFresh()) return;
    // Read once before the request, so that the saved language is the one requested even if the
    // user switches while it loads.
    const { locale } = i18n;
    try {
      const list = await getFollowinNewsService().loadNewsList(locale);
      getStore().dispatch(marketActions.newsListLoaded(list));
      getMmkv().set(LOCALE_KEY, mapFollowinApiLang(locale));
    } catch (failure) {
      console.warn('useLoadNewsList >> loadNewsList error: ', failure);
      SentryWrapper.reportError(failure, { domain: SentryDomain.APICall, caller: 'loadNewsList' });
      // Thrown again so that `useTask` learns of the failure too.
      throw failure;
    }
  });
  const loadNewsList = useCallback((isForced = false) => fetch(isForced), [fetch]);
  return { loading, error, newsList, loadNewsList };
}

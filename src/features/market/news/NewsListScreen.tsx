/*
 * Shows the stored news as a list and refreshes them while the page is in use.
 * `useNewsListUseCase` supplies the articles and the loading state, which are shaped into the task
 * that `TaskList` draws. A press on an article is tracked first and then opens its page.
 */
import { useCallback, useMemo } from 'react';
import { trackEnteredViewEvent } from '@/services/tracking/enteredEvents';
import { EnteredEventName } from '@/services/tracking/eventNames.table';
import type { TrendingNewsArticle } from '@/state/market';
import { useRepeatInSight } from '@/ui/hooks/useRepeatedAnswer';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { EmptyState } from '@/ui/list/EmptyState';
import { TaskList } from '@/ui/list/TaskList';
import { RouteName } from '@/utils/routeName.table';
import { NewsItem } from './NewsItem';
import { useNavigateToNews } from './useNavigateToNews';
import { FRESH_MS, useNewsListUseCase } from './useNewsListUseCase';

export function NewsListScreen() {
  const { t } = useTranslation();
  const { newsList, loading, error, loadNewsList } = useNewsListUseCase();
  const openNews = useNavigateToNews();
  // The home keeps this page mounted. News that are recent enough aren't fetched again.
  useRepeatInSight(loadNewsList, 'news', { pauseMs: FRESH_MS });

  // With no articles, `data` is undefined during loading or after an error, and an empty list once
  // a load succeeded. Articles already stored stay in `data` even when a refresh fails.
  const task = useMemo(
    () => ({
      // No data yet, which is not the same as an empty list.
      data: newsList.length || !(loading || error) ? newsList : undefined,
      loading,
      error,
      // A refresh asked for through the list passes `true`, since the freshness check would
      // otherwise skip it for up to ten minutes.
      fetch: () => loadNewsList(true),
    }),
    [newsList, loading, error, loadNewsList],
  );
  const rowRenderer = useCallback(
    ({ item }: { item: TrendingNewsArticle }) => (
      <NewsItem
        newsTitle={item.title}
        coinTags={item.tags}
        onPress={() => {
          trackEnteredViewEvent({
            eventName: EnteredEventName.MARKET_NEWS_LIST_ENTER_NEWS,
            currentRouteName: RouteName.MARKET,
            toRouteName: RouteName.WEB2_VIEW,
            websiteUrl: item.pageUrl,
            extraProperties: { tab: 'news' },
          });
          openNews(item.pageUrl);
        }}
      />
    ),
    [openNews],
  );
  return (
    <TaskList
      task={task}
      rowRenderer={rowRenderer}
      empty={<EmptyState icon="file-text" title={t('news_empty_title')} description={t('news_empty_des')} />}
    />
  );
}

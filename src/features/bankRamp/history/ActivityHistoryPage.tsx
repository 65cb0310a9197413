/*
 * Draws a history as a list that can be refreshed, whatever the type of its records. The caller's
 * task supplies the records, toRows turns them into rows, and ListPage gets the same task with the
 * rows in place of its data. Sorting is left to toRows. Which rows are open is kept here by ID, so
 * it outlasts a refresh as long as the IDs stay the same.
 */
import { type ReactNode, useCallback, useMemo } from 'react';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { EmptyState } from '@/ui/list/EmptyState';
import { ListPage } from '@/ui/list/ListPage';
import { useShowToast } from '@/ui/toast/useShowToast';
import type { Task } from '@/utils/hooks/useTask';
import { useToggleSet } from '@/utils/hooks/useToggleSet';
import type { UiBridgeXyzActivityItem } from './activityItems';
import { BridgeXyzActivityListItem } from './BridgeXyzActivityListItem';

interface Props<Activity> {
  titleKey: TextKey;
  task: Pick<Task<[], readonly Activity[] | undefined>, 'data' | 'loading' | 'error' | 'fetch'>;
  /**
   * Should be defined outside the calling component: a new function on each render would map all
   * records again each time.
   */
  toRows: (activities: readonly Activity[]) => UiBridgeXyzActivityItem[];
  /** Shown above the rows. */
  children?: ReactNode;
}

/** A list of deposits or payouts, newest first. */
export function ActivityHistoryPage<Activity>({ titleKey, task, toRows, children }: Props<Activity>) {
  const { t } = useTranslation();
  const showToast = useShowToast();
  const [expanded, toggle] = useToggleSet<string>();
  const { data, loading, error, fetch } = task;
  // Stays undefined until there is data, so a history that hasn't loaded is passed on differently
  // from an empty one.
  const rows = useMemo(() => data && toRows(data), [data, toRows]);
  // The renderer reads the expanded set, so it has to be renewed with it. With an old set, a press
  // wouldn't open or close the row.
  const renderRow = useCallback(
    ({ item }: { item: UiBridgeXyzActivityItem }) => (
      <BridgeXyzActivityListItem
        uiActivity={item}
        isExpanded={expanded.has(item.id)}
        onToggle={() => toggle(item.id)}
      />
    ),
    [expanded, toggle],
  );
  return (
    <ListPage
      titleKey={titleKey}
      task={{ data: rows, loading, error, fetch }}
      onRefreshed={() => showToast(t('cmm_alreadyUpdated'))}
      rowRenderer={renderRow}
      empty={
        <EmptyState
          icon="history"
          title={t('bridgeXyz_history_empty_title')}
          description={t('bridgeXyz_history_empty_des')}
        />
      }
    >
      {children}
    </ListPage>
  );
}

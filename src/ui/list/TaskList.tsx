import { type ComponentProps, type ReactElement, useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsOnline } from '@/ui/hooks/useIsOnline';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { NoticeStrip } from '@/ui/status/NoticeStrip';
import { StaleStrip } from '@/ui/status/StaleStrip';
import { space } from '@/ui/theme/scale';
import type { Pages } from '@/utils/hooks/usePages';
import { FailedState } from './FailedState';
import { LoadingRows } from './LoadingShape';
import { RecyclerView } from './RecyclerView';

type ListProps<T> = Omit<
  ComponentProps<typeof RecyclerView<T>>,
  'data' | 'emptyComponent' | 'canPullToRefresh' | 'onRefresh' | 'refreshing' | 'style'
>;

export interface TaskListProps<T> extends ListProps<T> {
  /** Where the rows come from. What is always there, such as stored records, gives `data` alone. */
  task: { data: readonly T[] | undefined } & Partial<Omit<Pages<T>, 'data'>>;
  /** Mostly an `EmptyState`. */
  empty: ReactElement;
  /** When the rows were asked for last, for when that fails. */
  knownAt?: number;
  /** In place of the usual rows, where others are coming. */
  loadingShape?: ReactElement;
}

const NONE: readonly never[] = [];

/** Stands where the next page comes. */
function NextRows({ error, onRetry }: { error?: Error; onRetry?: () => void }) {
  const { t } = useTranslation();
  if (!error) return <LoadingRows count={1} />;
  return (
    <View style={styles.notice}>
      <NoticeStrip
        icon="circle-alert"
        text={t('list_title_failed')}
        buttonText={t('btn_tryAgain')}
        onPress={() => onRetry?.()}
      />
    </View>
  );
}

/** What a list shows of a task in each of its states: on its way, empty, failed, and as it was before. */
export function useTaskRows<T>({
  task: { data, loading = false, error, fetch, hasMore = false, fetchNext, nextError },
  empty,
  loadingShape,
}: Pick<TaskListProps<T>, 'task' | 'empty' | 'loadingShape'>) {
  const isNew = !data && !loading && !error;
  useEffect(() => {
    if (isNew) void fetch?.();
  }, [isNew, fetch]);

  // Only who asks wants to see that something happens; the rest goes on quietly.
  const [isAsked, setIsAsked] = useState(false);
  const refresh = useCallback(() => {
    setIsAsked(true);
    void fetch?.().finally(() => setIsAsked(false));
  }, [fetch]);

  const failed = (
    <View style={styles.empty}>
      <FailedState onRetry={refresh} />
    </View>
  );
  const waiting = error && !isAsked ? failed : (loadingShape ?? <LoadingRows />);
  return {
    data: data ?? NONE,
    emptyComponent: data ? <View style={styles.empty}>{empty}</View> : waiting,
    footerComponent: hasMore ? <NextRows error={nextError} onRetry={fetchNext} /> : undefined,
    onEndReached: fetchNext,
    canPullToRefresh: !!data && !!fetch,
    refreshing: !!data && isAsked,
    onRefresh: refresh,
    /** The rows are there, and older than they should be. */
    isOld: !!data && !!error,
  };
}

/** Below the rows: above them it would push them away from the finger. */
export function OldRows({
  onRetry,
  ...strip
}: Pick<ComponentProps<typeof StaleStrip>, 'knownAt' | 'isLoading' | 'onRetry'>) {
  return <StaleStrip {...strip} isOnline={useIsOnline(onRetry)} onRetry={onRetry} />;
}

export function TaskList<T>({ task, empty, loadingShape, knownAt, ...list }: TaskListProps<T>) {
  const { isOld, ...rows } = useTaskRows({ task, empty, loadingShape });
  return (
    <View style={styles.fill}>
      <RecyclerView {...rows} {...list} style={styles.fill} />
      {isOld && <OldRows knownAt={knownAt} isLoading={task.loading} onRetry={rows.onRefresh} />}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  empty: { flex: 1, justifyContent: 'center' },
  notice: { paddingVertical: space.xs },
});

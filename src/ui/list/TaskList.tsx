import { type ComponentProps, type ReactElement, useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isUnanswered } from '@/services/http/unanswered';
import { TextButton } from '@/ui/button/TextButton';
import { useIsLongerThan } from '@/ui/hooks/useIsLongerThan';
import { useIsOnlineAfter } from '@/ui/hooks/useIsOnline';
import { useRetryInSight } from '@/ui/hooks/useRepeatedAnswer';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { NoticeStrip } from '@/ui/status/NoticeStrip';
import { StaleStrip } from '@/ui/status/StaleStrip';
import { height, space } from '@/ui/theme/scale';
import { useMountEffect } from '@/utils/hooks/lifecycle';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import type { Task } from '@/utils/hooks/useTask';
import { SECOND } from '@/utils/time';
import { FailedState } from './FailedState';
import { LoadingRows } from './LoadingShape';
import { RecyclerView } from './RecyclerView';

type ListProps<T> = Omit<
  ComponentProps<typeof RecyclerView<T>>,
  'data' | 'emptyComponent' | 'canPullToRefresh' | 'onRefresh' | 'refreshing' | 'style'
>;

/** What follows the rows if more may come: a page that is loading, that has failed, or that waits for a press. */
export type NextPage = 'loading' | { is: 'failed' | 'waiting'; onPress: () => void };

/** The source of the rows. For stored data, only `data` is needed. */
interface Pages<T> extends Partial<Pick<Task<[], unknown>, 'loading' | 'error' | 'fetch'>> {
  data: readonly T[] | undefined;
  next?: NextPage;
  /** Called near the end of the rows, also while a page is loading and after the last one. */
  fetchNext?: () => void;
}

export interface TaskListProps<T> extends ListProps<T> {
  task: Pages<T>;
  /** Usually an `EmptyState`. */
  empty: ReactElement;
  /** The user has asked for new rows, and they have come. */
  onRefreshed?: () => void;
  /** When the rows were loaded, shown if a refresh fails. */
  knownAt?: number;
  /** Replaces the standard placeholder rows. */
  loadingShape?: ReactElement;
}

const NONE: readonly never[] = [];

const waitsForPress = (next: NextPage | undefined): boolean =>
  typeof next === 'object' && next.is === 'waiting';

/** Shown at the end, or in place of rows that nobody knows yet. */
export function NextRows({ next }: { next: NextPage }) {
  const { t } = useTranslation();
  if (next === 'loading') return <LoadingRows count={1} />;
  if (next.is === 'waiting')
    return <TextButton textKey="list_btn_more" height={height.touch} onClicked={next.onPress} />;
  return (
    <View style={styles.notice}>
      <NoticeStrip
        icon="circle-alert"
        text={t('list_title_failed')}
        buttonText={t('btn_tryAgain')}
        onPress={next.onPress}
      />
    </View>
  );
}

/**
 * The rows, placeholder or error of a list, depending on the state of its task. A task that nobody has started is started
 * once: the next time, the user decides, because some lists come from a card. What nobody has answered is asked again while
 * the rows are seen.
 */
export function useTaskRows<T>(
  {
    task: { data, loading = false, error, fetch, next, fetchNext },
    empty,
    loadingShape,
    onRefreshed,
  }: Pick<TaskListProps<T>, 'task' | 'empty' | 'loadingShape' | 'onRefreshed'>,
  isSeen = true,
) {
  const isIdle = !data && !loading && !error;
  useMountEffect(() => {
    if (isIdle) void fetch?.();
  });
  // Between two loads, it is so for a moment only.
  const isMissing = useIsLongerThan(SECOND / 5, isIdle);

  // Only show the refresh indicator if the user has pulled, not for automatic updates.
  const [asked, setAsked] = useState<'waiting' | 'ended'>();
  // The list's own next question may have replaced this one. Until it is answered, nothing has failed.
  if (asked === 'ended' && !loading) setAsked(undefined);
  const isAsked = !!asked;
  const latestOnRefreshed = useLatestRef(onRefreshed);
  const refresh = useCallback(async () => {
    setAsked('waiting');
    const answer = await fetch?.();
    setAsked('ended');
    if (answer) latestOnRefreshed.current?.();
  }, [fetch, latestOnRefreshed]);
  // A question that is on its way would have to begin anew.
  useRetryInSight(isSeen && !isAsked && isUnanswered(error), async () => !loading && fetch?.());

  const failed = (
    <View style={styles.empty}>
      <FailedState error={error} onRetry={refresh} />
    </View>
  );
  const waiting = (error || isMissing) && !isAsked ? failed : (loadingShape ?? <LoadingRows />);
  const nextRows = next && <NextRows next={next} />;
  return {
    data: data ?? NONE,
    // Nobody knows yet that it is empty if more pages wait.
    emptyComponent: data ? (
      <View style={styles.empty}>{waitsForPress(next) ? nextRows : empty}</View>
    ) : (
      waiting
    ),
    footerComponent: nextRows,
    onEndReached: fetchNext,
    // Also while nothing is there yet: without the control, the list would get another scroll view and lose its place.
    canPullToRefresh: !!fetch,
    refreshing: !!data && isAsked,
    onRefresh: refresh,
    /** The rows are outdated because the last refresh failed. */
    isOld: !!data && !!error,
  };
}

/** Shown below the rows, so that it doesn't move them while the user is pressing one. */
export function OldRows({
  error,
  ...strip
}: Pick<ComponentProps<typeof StaleStrip>, 'knownAt' | 'isLoading' | 'onRetry'> & { error?: Error }) {
  return <StaleStrip {...strip} isOnline={useIsOnlineAfter(error, strip.onRetry)} />;
}

export function TaskList<T>({ task, empty, loadingShape, onRefreshed, knownAt, ...list }: TaskListProps<T>) {
  const { isOld, ...rows } = useTaskRows({ task, empty, loadingShape, onRefreshed });
  return (
    <View style={styles.fill}>
      <RecyclerView renderAheadOffset={4 * height.row} {...rows} {...list} style={styles.fill} />
      {isOld && (
        <OldRows error={task.error} knownAt={knownAt} isLoading={rows.refreshing} onRetry={rows.onRefresh} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  empty: { flex: 1, justifyContent: 'center' },
  notice: { paddingVertical: space.xs },
});

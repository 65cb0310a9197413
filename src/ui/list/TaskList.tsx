import { type ComponentProps, type ReactElement, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { NoticeStrip } from '@/ui/status/NoticeStrip';
import { space } from '@/ui/theme/scale';
import type { Task } from '@/utils/hooks/useTask';
import { FailedState } from './FailedState';
import { LoadingRows } from './LoadingShape';
import { RecyclerView } from './RecyclerView';

type ListProps<T> = Omit<
  ComponentProps<typeof RecyclerView<T>>,
  'data' | 'emptyComponent' | 'canPullToRefresh' | 'onRefresh' | 'refreshing' | 'style'
>;

export interface TaskListProps<T> extends ListProps<T> {
  /** Where the rows come from. What is always there, such as stored records, gives `data` alone. */
  task: { data: readonly T[] | undefined } & Partial<Pick<Task<[], unknown>, 'loading' | 'error' | 'fetch'>>;
  /** Mostly an `EmptyState`. */
  empty: ReactElement;
  /** In place of the usual rows, where others are coming. */
  loadingShape?: ReactElement;
}

/** A list in each of its states: on its way, empty, failed, and shown as it was when it can't be refreshed. */
export function TaskList<T>({ task, empty, loadingShape = <LoadingRows />, ...list }: TaskListProps<T>) {
  const { t } = useTranslation();
  const { data, loading = false, error, fetch } = task;
  const isNew = !data && !loading && !error;
  useEffect(() => {
    if (isNew) void fetch?.();
  }, [isNew, fetch]);

  // Only who asks wants to see that something happens; the rest goes on quietly.
  const [isAsked, setIsAsked] = useState(false);
  const refresh = () => {
    setIsAsked(true);
    void fetch?.().finally(() => setIsAsked(false));
  };

  if (!data) {
    return (
      <View style={styles.clipped}>
        {error && !isAsked ? <FailedState onRetry={refresh} /> : loadingShape}
      </View>
    );
  }
  return (
    <View style={styles.fill}>
      <RecyclerView
        {...list}
        style={styles.fill}
        data={data}
        emptyComponent={<View style={styles.empty}>{empty}</View>}
        canPullToRefresh={!!fetch}
        refreshing={isAsked}
        onRefresh={refresh}
      />
      {/* Below the rows: above them it would push them away from the finger. */}
      {error && (
        <View style={styles.notice}>
          <NoticeStrip
            role="status"
            icon="circle-alert"
            text={t('wallet_con_title_notRefreshed')}
            buttonText={t('btn_tryAgain')}
            disabled={loading}
            onPress={refresh}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  // The shape has as many rows as a tall screen holds.
  clipped: { flex: 1, overflow: 'hidden' },
  empty: { flex: 1, justifyContent: 'center' },
  notice: { paddingVertical: space.xs },
});

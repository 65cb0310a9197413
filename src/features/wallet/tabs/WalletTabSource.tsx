/*
 * Loads another feature's tab in two steps, first its code and then its rows, and reports the list
 * to the page without drawing anything itself. `WalletTabSource` waits for the first focus,
 * `OpenedTab` imports the hook, `LoadedTab` calls it, and `Report` hands the result to `onChange`.
 * A pending or failed import and an error while rendering are reported as lists without rows, too,
 * so the page can treat them like any other list.
 */
import { memo, useEffect, useState } from 'react';
import { ErrorBoundary } from '@/ui/errors/ErrorBoundary';
import { useAnswer } from '@/ui/hooks/useAnswer';
import { LoadingRows } from '@/ui/list/LoadingShape';
import { useTaskRows } from '@/ui/list/TaskList';
import type { WalletTab } from '@/ui/tabs/useTabItems';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { useWalletScreenContext } from '../screen/WalletScreenProvider';
import type { AddedTab, AnyRow, AnyTabList } from './walletTab';

type Rows = ReturnType<typeof useTaskRows<AnyRow>>;

/** The list of a tab, ready to be rendered. */
export interface ShownTab
  extends Partial<Omit<Rows, 'data'>>,
    Pick<Rows, 'data'>,
    Pick<AnyTabList, 'rowRenderer' | 'onPressManage'> {
  tab: WalletTab;
}

/** Placeholder until a tab has reported its list. */
export const COMING = { data: [], rowRenderer: () => null, emptyComponent: <LoadingRows /> };

interface Props {
  entry: AddedTab;
  isFocused: boolean;
  onChange: (shown: ShownTab) => void;
}

/** Passes the list of another feature's tab to the wallet page, which renders all tabs in one list. */
export const WalletTabSource = memo(function WalletTabSource(props: Props) {
  const [wasOpened, setWasOpened] = useState(props.isFocused);
  // Set while rendering, so React renders again at once with the new value. Nothing sets it back
  // to false, which keeps the tab mounted after it loses focus.
  if (props.isFocused && !wasOpened) setWasOpened(true);
  return wasOpened && <OpenedTab {...props} />;
});

function OpenedTab({ entry, isFocused, onChange }: Props) {
  const { data: useList, ...code } = useAnswer(entry.load, [entry]);
  const props = { tab: entry.key, isFocused, onChange };
  if (!useList) return <Report {...props} list={{ ...NO_ROWS, task: { ...code, data: undefined } }} />;
  // Here a retry means drawing the tab again, so the boundary's `tryAgain` takes the place of a
  // fetch.
  const renderFailed = (tryAgain: () => void) => (
    <Report
      {...props}
      list={{ ...NO_ROWS, task: { data: undefined, error: UNREADABLE, fetch: async () => tryAgain() } }}
    />
  );
  return (
    <ErrorBoundary name={`tab ${entry.key}`} renderFailed={renderFailed}>
      <LoadedTab {...props} useList={useList} />
    </ErrorBoundary>
  );
}

const UNREADABLE = new Error('the tab could not be drawn');
/**
 * Shared by all renders: a new `rowRenderer` each time would rerun the effect in `Report`.
 */
const NO_ROWS = { rowRenderer: () => null, empty: <></> };

interface ReportProps extends Pick<Props, 'isFocused' | 'onChange'> {
  tab: WalletTab;
  list: AnyTabList;
}

interface LoadedProps extends Omit<ReportProps, 'list'> {
  useList: Awaited<ReturnType<AddedTab['load']>>;
}

/**
 * A component of its own, because `useList` is a hook: `OpenedTab` returns early without it and so
 * couldn't call it on every render. This also puts errors of the hook inside the boundary.
 */
const LoadedTab = ({ useList, ...props }: LoadedProps) => (
  <Report {...props} list={useList(props.isFocused)} />
);

function Report({ tab, isFocused, list, onChange }: ReportProps) {
  const { rowRenderer, onPressManage } = list;
  const rows = useTaskRows(list, isFocused);
  useEffect(
    () => onChange({ ...rows, tab, rowRenderer, onPressManage }),
    [onChange, rows, tab, rowRenderer, onPressManage],
  );

  const { setStateActionByTab } = useWalletScreenContext();
  // Passed on as a ref, so that a new refresh function doesn't set the tab's state again.
  const refetchRef = useLatestRef(rows.onRefresh);
  const isLoading = rows.refreshing;
  useEffect(
    () => setStateActionByTab(tab, { isLoading, refetchRef }),
    [setStateActionByTab, tab, isLoading, refetchRef],
  );
  return null;
}

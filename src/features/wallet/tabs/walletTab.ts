import type { ReactElement } from 'react';
import type { TextKey } from '@/ui/i18n/translations';
import type { TaskListProps } from '@/ui/list/TaskList';
import type { WalletTab } from '@/ui/tabs/useTabItems';

/** The content of a tab: the props of a `TaskList`, which the wallet page renders below its header. */
export interface WalletTabList<T> extends Pick<TaskListProps<T>, 'task' | 'empty' | 'loadingShape'> {
  /** Must stay the same function as long as the rows look the same. */
  rowRenderer: (row: { item: T; index: number }) => ReactElement | null;
  /** For the "Manage" button next to the tabs. */
  onPressManage?: () => void;
}

/** Mounted when the tab is first opened, and kept with `isFocused` false behind the others. */
type TabHook<T> = (isFocused: boolean) => WalletTabList<T>;

// biome-ignore lint/suspicious/noExplicitAny: each tab has rows of its own kind
export type AnyRow = any;
export type AnyTabList = WalletTabList<AnyRow>;

/** A tab that another feature adds to the wallet page. */
export interface AddedTab {
  key: WalletTab;
  nameKey: TextKey;
  /** Imports the hook that returns the tab's list. */
  load: () => Promise<TabHook<AnyRow>>;
}

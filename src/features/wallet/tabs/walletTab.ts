import type { ReactElement } from 'react';
import type { TextKey } from '@/ui/i18n/translations';
import type { TaskListProps } from '@/ui/list/TaskList';
import type { WalletTab } from '@/ui/tabs/useTabItems';

/** What a tab of the home has to show: the props of a `TaskList`, which the home draws below its header. */
export interface WalletTabList<T> extends Pick<TaskListProps<T>, 'task' | 'empty' | 'loadingShape'> {
  /** Stays the same function while the rows are to be drawn alike. */
  rowRenderer: (row: { item: T; index: number }) => ReactElement | null;
  /** Opens the page behind "Manage" beside the tabs. */
  onPressManage?: () => void;
}

/** Runs from the first time that the tab is opened, and goes on behind the other tabs, unfocused. */
type TabHook<T> = (isFocused: boolean) => WalletTabList<T>;

// biome-ignore lint/suspicious/noExplicitAny: each tab has rows of its own kind
export type AnyRow = any;
export type AnyTabList = WalletTabList<AnyRow>;

/** A tab that a feature adds to the home. */
export interface AddedTab {
  key: WalletTab;
  nameKey: TextKey;
  /** Imports the hook that gives the tab its list. */
  load: () => Promise<TabHook<AnyRow>>;
}

import type { ReactElement, ReactNode } from 'react';
import type { RefreshControlProps } from 'react-native';
import { RefreshControl } from '@/ui/refresh/RefreshControl';

export interface PullToRefreshProps {
  canPullToRefresh?: boolean;
  onRefresh?: () => void;
  refreshing?: boolean;
}

interface Props extends PullToRefreshProps {
  tintColor?: string;
  /** Draws the content with the control that its scroll view is to take, if any. */
  children: (refreshControl: ReactElement<RefreshControlProps> | undefined) => ReactNode;
}

/** Gives a list and its empty state the same pull to refresh. */
export function PullToRefreshLayout({
  canPullToRefresh = false,
  onRefresh,
  refreshing = false,
  tintColor,
  children,
}: Props) {
  const control = canPullToRefresh ? (
    <RefreshControl
      refreshing={refreshing}
      onRefresh={onRefresh}
      tintColor={tintColor}
      colors={tintColor ? [tintColor] : undefined}
    />
  ) : undefined;
  return children(control);
}

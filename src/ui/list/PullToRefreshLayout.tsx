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
  /** Renders the content. Pass `refreshControl` to its scroll view. */
  children: (refreshControl: ReactElement<RefreshControlProps> | undefined) => ReactNode;
}

/** Adds pull to refresh to a list and to its empty state. */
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

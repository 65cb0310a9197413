/**
 * Without `onRefresh`, there is nothing for the button to start.
 */
export interface RefreshButtonProps {
  onRefresh?: () => void;
  isRefreshing?: boolean;
}

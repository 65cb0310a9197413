import { memo } from 'react';
import { useIsOnline } from '@/ui/hooks/useIsOnline';
import { StaleStrip } from '@/ui/status/StaleStrip';
import { useRefreshVerdict } from './useRefreshVerdict';

interface Props {
  isLoading: boolean;
  /** Whether refreshing the current tab has failed. */
  isTabOld?: boolean;
  onRetry: () => void;
}

/**
 * Shows that the data are outdated, and since when, with a button to retry. It is placed at the end of a
 * list, where it doesn't cover or move anything.
 */
export const StaleNotice = memo(function StaleNotice({ isLoading, isTabOld = false, onRetry }: Props) {
  const isOnline = useIsOnline(onRetry);
  const { hasFailed, isIncomplete, knownAt } = useRefreshVerdict(isLoading);
  if (isOnline && !hasFailed && !isTabOld) return null;
  return (
    <StaleStrip
      isOnline={isOnline}
      failureKey={isIncomplete ? 'wallet_con_title_incomplete' : undefined}
      knownAt={knownAt}
      isLoading={isLoading}
      onRetry={onRetry}
    />
  );
});

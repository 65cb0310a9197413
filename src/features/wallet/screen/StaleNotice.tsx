import { memo, useEffect, useState } from 'react';
import { usePriceAge } from '@/services/wallets/usePriceAge';
import { useAreBalancesStale } from '@/state/wallet';
import { useIsOnline } from '@/ui/hooks/useIsOnline';
import { useFiatRate } from '@/ui/numbers/useFiatRate';
import { StaleStrip } from '@/ui/status/StaleStrip';

interface Props {
  isLoading: boolean;
  /** Whether refreshing the current tab has failed. */
  isTabOld?: boolean;
  onRetry: () => void;
}

/** Whether some data couldn't be fetched in the last refresh. */
function useHasFailed(
  isLoading: boolean,
  isIncomplete: boolean,
  knownAt = Number.POSITIVE_INFINITY,
): boolean {
  const [startedAt, setStartedAt] = useState<number>();
  useEffect(() => {
    if (isLoading) setStartedAt(Date.now());
  }, [isLoading]);
  const areBalancesStale = useAreBalancesStale();
  const hasFailed = areBalancesStale || (startedAt !== undefined && (isIncomplete || knownAt < startedAt));
  // Keeps the last result during a refresh. Otherwise the notice would disappear and come back.
  const [lastOutcome, setLastOutcome] = useState(false);
  if (!isLoading && lastOutcome !== hasFailed) setLastOutcome(hasFailed);
  return isLoading ? lastOutcome : hasFailed;
}

/**
 * Shows that the data are outdated, and since when, with a button to retry. It is placed at the end of a
 * list, where it doesn't cover or move anything.
 */
export const StaleNotice = memo(function StaleNotice({ isLoading, isTabOld = false, onRetry }: Props) {
  const isOnline = useIsOnline(onRetry);
  const { knownAt, isMissing } = usePriceAge();
  const isRateMissing = useFiatRate() === undefined;
  const isIncomplete = isMissing || isRateMissing;
  const hasFailed = useHasFailed(isLoading, isIncomplete, knownAt);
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

import { memo, useEffect, useState } from 'react';
import { usePriceAge } from '@/services/wallets/usePriceAge';
import { useAreBalancesStale } from '@/state/wallet';
import { useIsOnline } from '@/ui/hooks/useIsOnline';
import { useFiatRate } from '@/ui/numbers/useFiatRate';
import { StaleStrip } from '@/ui/status/StaleStrip';

interface Props {
  isLoading: boolean;
  /** Whether the tab that shows could not be refreshed. */
  isTabOld?: boolean;
  onRetry: () => void;
}

/** Whether the last refresh left something without an answer. */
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
  // Keeps the last outcome during a refresh: the notice would disappear and come back at once.
  const [lastOutcome, setLastOutcome] = useState(false);
  if (!isLoading && lastOutcome !== hasFailed) setLastOutcome(hasFailed);
  return isLoading ? lastOutcome : hasFailed;
}

/**
 * Says that the home shows older data: from when it is, and what to do. It is placed at the end of a list, where it
 * covers and moves nothing.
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

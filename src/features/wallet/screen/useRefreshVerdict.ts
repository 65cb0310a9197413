import { useState } from 'react';
import { usePriceAge } from '@/services/wallets/usePriceAge';
import { useAreBalancesStale } from '@/state/wallet';
import { useFiatRate } from '@/ui/numbers/useFiatRate';

interface Verdict {
  /** Something couldn't be fetched in the last refresh. */
  hasFailed: boolean;
  /** Something that belongs to the total is late. */
  isAwaited: boolean;
  /** A price, balance or rate has never been fetched. */
  isIncomplete: boolean;
  /** When the oldest price or balance was fetched. Undefined if that isn't known of each. */
  knownAt?: number;
}

/**
 * What the last refresh has brought. Judged when it ends: a coin that was added since is incomplete, and nothing has
 * failed. While the next one runs, the last verdict stays.
 */
export function useRefreshVerdict(isLoading: boolean): Verdict {
  const { knownAt, balancesKnownAt, isMissing } = usePriceAge();
  const isRateMissing = useFiatRate() === undefined;
  const areBalancesStale = useAreBalancesStale();
  const [last, setLast] = useState({ isLoading: false, knownBefore: 0, hasFailed: false });
  const isIncomplete = isMissing || isRateMissing;
  const isOld = isIncomplete || (knownAt !== undefined && knownAt <= last.knownBefore);
  if (isLoading !== last.isLoading) {
    setLast(
      isLoading
        ? // A price from the future was fetched while the clock was wrong. Any other one is newer.
          { ...last, isLoading, knownBefore: knownAt && knownAt <= Date.now() ? knownAt : 0 }
        : { ...last, isLoading, hasFailed: isOld },
    );
  }
  return {
    hasFailed: areBalancesStale === true || (last.hasFailed && (isLoading || isOld)),
    isAwaited: areBalancesStale === 'awaited',
    isIncomplete,
    knownAt: knownAt && balancesKnownAt && Math.min(knownAt, balancesKnownAt),
  };
}

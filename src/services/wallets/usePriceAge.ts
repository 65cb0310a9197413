import { useMemo } from 'react';
import { UsdRateStatus } from '@/database/prices/coinPrice';
import { useCurrentCoinPricesByFilter } from '@/services/prices/priceHooks';
import { canHold } from './canHold';
import { useCurrentWalletsByFilter } from './walletHooks';

export interface PriceAge {
  /** When the oldest shown price was fetched, in milliseconds since 1970. Absent if there are no prices. */
  knownAt?: number;
  /** A price or balance has never been fetched. */
  isMissing: boolean;
}

const ON_SHOW = { walletEnabled: true, includeAllAddresses: false };
const ALL = {};

/** The age of the current wallet's prices. Retired and unknown coins don't count, because they aren't fetched. */
export function usePriceAge(): PriceAge {
  const wallets = useCurrentWalletsByFilter(ON_SHOW);
  const prices = useCurrentCoinPricesByFilter(ALL);
  return useMemo(() => {
    const shown = wallets.filter(({ coinType }) => canHold(coinType, undefined));
    const priced = new Set(
      shown.flatMap(({ coinType, usdRateStatus }) =>
        usdRateStatus === UsdRateStatus.HaveData ? [coinType.toLowerCase()] : [],
      ),
    );
    const times = prices.flatMap(({ coinType, timestamp }) =>
      priced.has(coinType.toLowerCase()) ? [timestamp.getTime()] : [],
    );
    return {
      knownAt: times.length ? Math.min(...times) : undefined,
      isMissing: shown.some(
        ({ usdRateStatus, addresses, lacksAddresses }) =>
          usdRateStatus === UsdRateStatus.Unknown ||
          lacksAddresses ||
          addresses.some(({ balance }) => !balance),
      ),
    };
  }, [wallets, prices]);
}

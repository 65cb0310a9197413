import { useMemo } from 'react';
import { UsdRateStatus } from '@/database/prices/coinPrice';
import { balancesKnownAt } from '@/database/wallets/coinTimes';
import { getMmkv } from '@/platform/keyValueStore';
import { useStoredValue } from '@/platform/keyValueStore/useStoredValue';
import { useCurrentCoinPricesByFilter } from '@/services/prices/priceHooks';
import { useCardIdV2 } from '@/state/currentCard';
import { canHold } from './canHold';
import { useCurrentWalletsByFilter } from './walletHooks';

export interface PriceAge {
  /** When the oldest shown price was fetched, in milliseconds since 1970. Absent if there are no prices. */
  knownAt?: number;
  /** When the oldest shown balance was known. Absent if nobody can say that of each. */
  balancesKnownAt?: number;
  /** A price or balance has never been fetched. */
  isMissing: boolean;
}

const readText = (key: string) => getMmkv().getString(key);

const ON_SHOW = { walletEnabled: true, includeAllAddresses: false };
const ALL = {};

/** The age of the current wallet's prices and balances. Retired and unknown coins don't count, because they aren't fetched. */
export function usePriceAge(): PriceAge {
  const wallets = useCurrentWalletsByFilter(ON_SHOW);
  const prices = useCurrentCoinPricesByFilter(ALL);
  const balanceTimes = useStoredValue(balancesKnownAt.keyOf(useCardIdV2() ?? ''), readText);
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
    const known = balancesKnownAt.parse(balanceTimes);
    const oldest = Math.min(...shown.map(({ coinType }) => known[coinType] ?? Number.NaN));
    return {
      knownAt: times.length ? Math.min(...times) : undefined,
      balancesKnownAt: Number.isFinite(oldest) ? oldest : undefined,
      isMissing: shown.some(
        ({ usdRateStatus, addresses, lacksAddresses }) =>
          usdRateStatus === UsdRateStatus.Unknown ||
          lacksAddresses ||
          addresses.some(({ balance }) => !balance),
      ),
    };
  }, [wallets, prices, balanceTimes]);
}

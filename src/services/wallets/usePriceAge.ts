import { useMemo } from 'react';
import { getMainCoin, isCustomEvm } from '@/coins/coinType';
import { isDeprecatedCoin } from '@/coins/deprecation';
import { UsdRateStatus } from '@/database/prices/coinPrice';
import { useCustomEvmCoinTypes } from '@/services/coins/customEvmService';
import { useCurrentCoinPricesByFilter } from '@/services/prices/priceHooks';
import { useCurrentWalletsByFilter } from './walletHooks';

export interface PriceAge {
  /** When the oldest shown price was fetched, in milliseconds since 1970. Absent if there are no prices. */
  knownAt?: number;
  /** A price or balance has never been fetched. */
  isMissing: boolean;
}

const ON_SHOW = { walletEnabled: true, includeAllAddresses: false };
const ALL = {};

/**
 * The age of the current wallet's prices. Retired coins and deleted networks don't count, because they aren't fetched.
 */
export function usePriceAge(): PriceAge {
  const wallets = useCurrentWalletsByFilter(ON_SHOW);
  const prices = useCurrentCoinPricesByFilter(ALL);
  const networks = useCustomEvmCoinTypes();
  return useMemo(() => {
    const shown = wallets.filter(
      ({ coinType }) =>
        !isDeprecatedCoin(coinType) && (!isCustomEvm(coinType) || networks.includes(getMainCoin(coinType))),
    );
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
        ({ usdRateStatus, addresses }) =>
          usdRateStatus === UsdRateStatus.Unknown || addresses.some(({ balance }) => !balance),
      ),
    };
  }, [wallets, prices, networks]);
}

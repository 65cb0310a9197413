import { useMemo } from 'react';
import { getMainCoin, isCustomEvm } from '@/coins/coinType';
import { isDeprecatedCoin } from '@/coins/deprecation';
import { UsdRateStatus } from '@/database/prices/coinPrice';
import { useCustomEvmCoinTypes } from '@/services/coins/customEvmService';
import { useCurrentCoinPricesByFilter } from '@/services/prices/priceHooks';
import { useCurrentWalletsByFilter } from './walletHooks';

export interface PriceAge {
  /** When the oldest of the prices on show was learnt, in milliseconds since 1970. Absent when there are none. */
  knownAt?: number;
  /** There is a coin whose price or balance was never answered. */
  isMissing: boolean;
}

const ON_SHOW = { walletEnabled: true, includeAllAddresses: false };
const ALL = {};

/**
 * How old the prices of the current wallet are. Coins that nobody is asked about don't count: the retired
 * ones, and those without a network.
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

import { useMemo } from 'react';
import { getMainCoin, isCustomEvm } from '@/coins/coinType';
import { UsdRateStatus } from '@/database/prices/coinPrice';
import { useCustomEvmCoinTypes } from '@/services/coins/customEvmService';
import { useCurrentCoinPricesByFilter } from '@/services/prices/priceHooks';
import { useCurrentWalletsByFilter } from './walletHooks';

export interface PriceAge {
  /** When the oldest of the prices on show was learnt, in milliseconds since 1970. Absent when there are none. */
  knownAt?: number;
  /** There is a coin whose price was never answered. */
  isMissing: boolean;
}

const ON_SHOW = { walletEnabled: true, includeAllAddresses: false };
const ALL = {};

/** How old the prices of the current wallet are. Coins without a price don't count, nor those without a network. */
export function usePriceAge(): PriceAge {
  const wallets = useCurrentWalletsByFilter(ON_SHOW);
  const prices = useCurrentCoinPricesByFilter(ALL);
  const networks = useCustomEvmCoinTypes();
  return useMemo(() => {
    const shown = wallets.filter(
      ({ coinType }) => !isCustomEvm(coinType) || networks.includes(getMainCoin(coinType)),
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
      isMissing: shown.some(({ usdRateStatus }) => usdRateStatus === UsdRateStatus.Unknown),
    };
  }, [wallets, prices, networks]);
}

import { useMemo } from 'react';
import type { ChartPeriod } from '@/database/prices/chartPeriods.table';
import { usePricePoints } from '@/services/prices/priceHooks';
import { useCurrentWalletsByFilter } from '@/services/wallets/walletHooks';
import { useFiatRate } from '@/ui/numbers/useFiatRate';
import { plusBN } from '@/utils/decimal';
import { calculateSpotBalance } from './spotBalance';
import { useStakeAssets } from './stakeAssets';
import { buildTrendPointsForPeriod, type TrendPoint } from './trend';

/** What counts: coins in the list, addresses in sight. */
const useCountedWallets = () =>
  useCurrentWalletsByFilter({ walletEnabled: true, includeAllAddresses: false });

export interface AssetDistribution {
  spotBalance: string;
  stakedAmount: string;
}

/** What the current wallet holds, in the person's currency. There is no total while a part of it is unknown. */
export function useTotalAssetAmounts(): {
  totalAssetFiatAmount?: string;
  assetDistribution: AssetDistribution;
} {
  const wallets = useCountedWallets();
  const fiatRate = useFiatRate();
  const { stakeAssetItems, totalStakeFiatBalance } = useStakeAssets();
  return useMemo(() => {
    const spotBalance = calculateSpotBalance(wallets, fiatRate, stakeAssetItems);
    const isKnown = spotBalance !== undefined && totalStakeFiatBalance !== undefined;
    return {
      totalAssetFiatAmount: isKnown ? plusBN(spotBalance, totalStakeFiatBalance) : undefined,
      assetDistribution: { spotBalance: spotBalance ?? '0', stakedAmount: totalStakeFiatBalance ?? '0' },
    };
  }, [wallets, fiatRate, stakeAssetItems, totalStakeFiatBalance]);
}

/** How the total moved over a period. The chart is empty without prices, and while the total is unknown. */
export function useAssetTrendPoints(period: ChartPeriod): {
  assetTrendPoints: TrendPoint[];
  isTrendChartEmpty: boolean;
} {
  const pricePoints = usePricePoints();
  const wallets = useCountedWallets();
  const fiatRate = useFiatRate();
  const { stakeAssetItems } = useStakeAssets();
  const assetTrendPoints = useMemo(
    () => buildTrendPointsForPeriod(pricePoints, period, wallets, stakeAssetItems, fiatRate),
    [pricePoints, period, wallets, stakeAssetItems, fiatRate],
  );
  return { assetTrendPoints, isTrendChartEmpty: !assetTrendPoints.length };
}

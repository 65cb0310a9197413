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

/** What the current wallet holds, in the person's currency. */
export function useTotalAssetAmounts(): {
  totalAssetFiatAmount: string;
  assetDistribution: AssetDistribution;
} {
  const wallets = useCountedWallets();
  const fiatRate = useFiatRate();
  const { stakeAssetItems, totalStakeFiatBalance } = useStakeAssets();
  return useMemo(() => {
    const spotBalance = calculateSpotBalance(wallets, fiatRate, stakeAssetItems);
    return {
      totalAssetFiatAmount: plusBN(spotBalance, totalStakeFiatBalance),
      assetDistribution: { spotBalance, stakedAmount: totalStakeFiatBalance },
    };
  }, [wallets, fiatRate, stakeAssetItems, totalStakeFiatBalance]);
}

/** How the total moved over a period. The chart is empty when there are no prices for any period. */
export function useAssetTrendPoints(period: ChartPeriod): {
  assetTrendPoints: TrendPoint[];
  isTrendChartEmpty: boolean;
} {
  const pricePoints = usePricePoints();
  const wallets = useCountedWallets();
  const fiatRate = useFiatRate();
  const { stakeAssetItems } = useStakeAssets();
  return {
    assetTrendPoints: useMemo(
      () => buildTrendPointsForPeriod(pricePoints, period, wallets, stakeAssetItems, fiatRate),
      [pricePoints, period, wallets, stakeAssetItems, fiatRate],
    ),
    isTrendChartEmpty: !pricePoints.length || !wallets.length,
  };
}

import { useMemo } from 'react';
import type { ChartPeriod } from '@/database/prices/chartPeriods.table';
import { usePricePoints } from '@/services/prices/priceHooks';
import { useCurrentWalletsByFilter } from '@/services/wallets/walletHooks';
import { useFiatRate } from '@/ui/numbers/useFiatRate';
import { plusBN } from '@/utils/decimal';
import { calculateSpotBalance } from './spotBalance';
import { useStakeAssets } from './stakeAssets';
import { buildTrendPointsForPeriod, type TrendPoint } from './trend';

/** Only listed coins and visible addresses count. */
const useCountedWallets = () =>
  useCurrentWalletsByFilter({ walletEnabled: true, includeAllAddresses: false });

export interface AssetDistribution {
  spotBalance: string;
  stakedAmount: string;
}

/** The current wallet's total in the user's currency. Undefined if a part of it is unknown. */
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

/** The history of the total over a period. Empty if there are no prices or the total is unknown. */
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

import { useMemo } from 'react';
import { useUsdRateMapFromCoinPrice } from '@/services/prices/priceHooks';
import { type StakeAssetItem, StakeAssetItemMapper } from '@/services/staking/stakeAssets';
import { useUserDelegationsExcludeHiddenAddress } from '@/services/staking/stakingHooks';
import { useFiatRate } from '@/ui/numbers/useFiatRate';

/** The staked coins of the current wallet. The total is undefined if the value of any coin is unknown. */
export function useStakeAssets(): { stakeAssetItems: StakeAssetItem[]; totalStakeFiatBalance?: string } {
  const delegations = useUserDelegationsExcludeHiddenAddress();
  const usdRates = useUsdRateMapFromCoinPrice();
  const fiatRate = useFiatRate();
  return useMemo(() => {
    const items = StakeAssetItemMapper.mapStakeAssetItems(delegations, usdRates, fiatRate);
    return {
      stakeAssetItems: StakeAssetItemMapper.sortStakeAssetItems(items),
      totalStakeFiatBalance: StakeAssetItemMapper.sumStakeAssetItems(items),
    };
  }, [delegations, usdRates, fiatRate]);
}

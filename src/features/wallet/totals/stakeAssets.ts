import { useMemo } from 'react';
import { getCoinConfigRepo } from '@/services/coins/coinConfigRepository';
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
    // Coins of another release have no price, and don't count in the list of coins either.
    const known = delegations.filter(({ coinType }) => getCoinConfigRepo().getCoin(coinType));
    const items = StakeAssetItemMapper.mapStakeAssetItems(known, usdRates, fiatRate);
    return {
      stakeAssetItems: StakeAssetItemMapper.sortStakeAssetItems(items),
      totalStakeFiatBalance: StakeAssetItemMapper.sumStakeAssetItems(items),
    };
  }, [delegations, usdRates, fiatRate]);
}

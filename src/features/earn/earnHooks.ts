import { useCallback, useMemo } from 'react';
import { CoinType } from '@/coins/coinType.table';
import { equalIgnoreCase, findStakingInfoByCoinType, includes } from '@/coins/lists';
import { getDelegationRepository } from '@/database/delegations/delegationRepository';
import { FetcherError } from '@/services/http/axiosFetcher';
import { getMarketDataService } from '@/services/market/marketDataService';
import { useUsdRateMapFromCoinPrice } from '@/services/prices/priceHooks';
import { askedStakes } from '@/services/refresh/askedStakes';
import { refreshStakes, toDelegationRequests } from '@/services/refresh/stakes';
import { EarnBalanceGroupMapper, EarnProductMapper } from '@/services/staking/earnGroups';
import { getStakeService } from '@/services/staking/stakeService';
import {
  useDispatchStakingInfoMap,
  usePosStakingInfoList,
  useStableCoinInfoList,
  useStakingSupportedCoinTypes,
  useUserDelegationsExcludeHiddenAddress,
} from '@/services/staking/stakingHooks';
import { useCurrentWalletsByFilter } from '@/services/wallets/walletHooks';
import { getTotalBalance } from '@/services/wallets/walletRows';
import { selectCurrentCardId, useCardIdV2 } from '@/state/currentCard';
import { selectStakingInfoMap } from '@/state/staking';
import { getStore } from '@/state/store';
import { useFiatRate } from '@/ui/numbers/useFiatRate';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { useTask } from '@/utils/hooks/useTask';

/**
 * Loads the offers for one coin or for all supported ones. A silent partner holds up no others. After an error, the stored
 * offers are kept. Resolves to whether all came.
 */
export function useLoadEarningInfoListUseCase() {
  const coinTypes = useStakingSupportedCoinTypes();
  const store = useDispatchStakingInfoMap();
  return useTask(async (coinType?: CoinType) => {
    if (coinType && !includes(coinTypes, coinType)) return false;
    const service = getStakeService();
    const lists = service.splitCoins(coinType ? [coinType] : coinTypes);
    const counts = await Promise.all(
      lists.map(async list => {
        const offers = await service.fetchCoinListNoThrow(list);
        store(Object.fromEntries(offers.map(offer => [offer.coinType, offer])));
        return offers.length;
      }),
    );
    const known = selectStakingInfoMap(getStore().getState());
    const isUnknown = (list: CoinType[]) => !list.some(one => findStakingInfoByCoinType(known, one));
    // Nobody ever has zero offers, so an empty list is an error.
    if (!counts.some(Boolean) || lists.some(isUnknown))
      throw new FetcherError('useLoadEarningInfoListUseCase >> no offers came');
    return Object.values(known).every(({ errorMsg }) => !errorMsg);
  });
}

/** Only coins with products, because a wallet may have hundreds of others. */
const useEarningWallets = () =>
  useCurrentWalletsByFilter({ includeAllAddresses: false, coinTypes: useStakingSupportedCoinTypes() });

/** Loads the current wallet's positions into the store. */
export function useLoadUserStakingInfosUseCase() {
  const supported = useStakingSupportedCoinTypes(true);
  const wallets = useEarningWallets();
  const latest = useLatestRef({ supported, wallets });
  return useTask(
    useCallback(async () => {
      const cardId = selectCurrentCardId(getStore().getState()) ?? '';
      // Just after switching cards, the screen may still have the previous card's wallets.
      const own = latest.current.wallets.filter(wallet => wallet.cardId === cardId);
      const stored = getDelegationRepository().queryDelegationsByFilter({ cardId });
      const delegationRequests = toDelegationRequests(own, latest.current.supported, stored);
      if (!delegationRequests.length) {
        console.log('useLoadUserStakingInfosUseCase loadUserStakingInfos >> no supported staking wallets');
        return true;
      }
      const hasBitcoin = delegationRequests.some(({ coinType }) => coinType === CoinType.BTC86);
      const [unknown] = await Promise.all([
        refreshStakes(cardId, { delegationRequests }),
        hasBitcoin && getMarketDataService().getMarketData([CoinType.BTC86]),
      ]);
      // The list then says that it shows old amounts.
      const old = stored.filter(({ coinType }) => includes(unknown, coinType));
      if (old.length) throw new FetcherError(`No positions of ${unknown} came.`);
      return true;
    }, [latest]),
    { loading: true },
  );
}

/** Whether all rows are known from earlier. On a new phone, they would come one after the other, and move each other. */
export function useIsEarnKnown(): boolean {
  const cardId = useCardIdV2() ?? '';
  const offers = [...usePosStakingInfoList(), ...useStableCoinInfoList()];
  const hasOffers = useStakingSupportedCoinTypes().every(coinType =>
    offers.some(offer => equalIgnoreCase(offer.coinType, coinType)),
  );
  return hasOffers && askedStakes.hasAny(cardId);
}

export function useEarnProductGroups() {
  const offered = useStakingSupportedCoinTypes();
  const supported = useStakingSupportedCoinTypes(true);
  const coins = usePosStakingInfoList();
  const tokens = useStableCoinInfoList();
  const wallets = useEarningWallets();
  return useMemo(
    () =>
      EarnProductMapper.mapEarnProductGroups({
        stakingInfos: [...coins, ...tokens].filter(({ coinType }) => includes(offered, coinType)),
        balanceByLowercasedCoinType: new Map(
          wallets.map(wallet => [wallet.coinType.toLowerCase(), getTotalBalance(wallet) ?? '0']),
        ),
        stakingSupportedCoinTypes: supported,
      }),
    [coins, tokens, offered, supported, wallets],
  );
}

export function useEarnBalanceGroups() {
  const delegations = useUserDelegationsExcludeHiddenAddress();
  const usdRateMap = useUsdRateMapFromCoinPrice();
  const fiatRate = useFiatRate();
  return useMemo(
    () => EarnBalanceGroupMapper.mapEarnBalanceGroups({ delegations, usdRateMap, fiatRate }),
    [delegations, usdRateMap, fiatRate],
  );
}

/** The total is unknown if any part of it is. */
export function useEarnBalanceTotal() {
  const groups = useEarnBalanceGroups();
  return useMemo(() => EarnBalanceGroupMapper.mapEarnBalanceTotal(groups), [groups]);
}

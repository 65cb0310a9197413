/** Hooks for staking offers and positions. */
import { useMemo } from 'react';
import { getMainCoin } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { StakingSupport } from '@/coins/featureCoins';
import { equalIgnoreCase, findStakingInfoByCoinType, includes, sortByMaxEstAPY } from '@/coins/lists';
import { type DelegationFilter, getDelegationRepository } from '@/database/delegations/delegationRepository';
import type { UserDelegation } from '@/database/delegations/userDelegation';
import { LiveQuery, useLiveQuery } from '@/database/liveQuery';
import { Config } from '@/platform/config/config';
import { sumStaked } from '@/services/staking/stakeAssets';
import { canHold } from '@/services/wallets/canHold';
import { useWalletsByFilter } from '@/services/wallets/walletHooks';
import { useCardIdV2, useQDFlowType } from '@/state/currentCard';
import { dispatcherOf, useTypedSelector } from '@/state/hooks';
import { FeatureKey, useFeatureOn } from '@/state/remoteConfig';
import { selectStakingInfoMap, stakingActions } from '@/state/staking';
import type { CoinStakingInfo } from '@/state/stakingInfo';
import { QDFlowType } from '@/utils/cardId';

/**
 * Runs the query again when the repository reports a change. A blank card ID gives an empty list
 * without asking the database, which covers the time when no card is chosen.
 */
const delegations = new LiveQuery<DelegationFilter, UserDelegation>(
  'useCurrentUserDelegations',
  filter => (filter.cardId ? getDelegationRepository().queryDelegationsByFilter(filter) : []),
  listener => getDelegationRepository().subscribeDataSetChanged(listener),
);

/** The current card's positions. */
export function useCurrentUserDelegations(filter: Omit<DelegationFilter, 'cardId'>): UserDelegation[] {
  const cardId = useCardIdV2() ?? '';
  return useLiveQuery(delegations, { ...filter, cardId });
}

/** Bitcoin staked for LBTC belongs to an Ethereum address. */
const holderOf = (coinType: CoinType): CoinType => (coinType === CoinType.BTC86 ? CoinType.ETH : coinType);

/** Whether anything is staked from this address, on its own network: others may have the same address. */
export function useHasStakes(mainCoinType: CoinType, address: string): boolean {
  // The empty filter asks for the positions of all coins, as tokens and staked Bitcoin can belong
  // to the same address as the main coin.
  const all = useCurrentUserDelegations({});
  return useMemo(() => {
    // A token counts for the chain that it's on, and Bitcoin staked for LBTC counts for Ethereum.
    // An address with BTC86 staked therefore has stakes when `mainCoinType` is ETH, and none when
    // it is Bitcoin.
    const isHere = (one: UserDelegation) =>
      getMainCoin(holderOf(one.coinType)) === mainCoinType && equalIgnoreCase(one.address, address);
    // The sum is a string, and '0' would be truthy, so it's compared as a number.
    return Number(sumStaked(all.filter(isHere))) > 0;
  }, [all, mainCoinType, address]);
}

/** Leaves out positions at hidden addresses. */
export function useUserDelegationsExcludeHiddenAddress(): UserDelegation[] {
  const all = useCurrentUserDelegations({});
  const cardId = useCardIdV2() ?? '';
  // The set drops duplicates after the mapping: positions in BTC86 and ETH ask for the ETH wallet
  // once. The memo keeps the same array until the positions change.
  const coinTypes = useMemo(() => [...new Set(all.map(({ coinType }) => holderOf(coinType)))], [all]);
  // The home screen waits for this, so it only reads wallets with staked coins.
  const wallets = useWalletsByFilter({ cardId: coinTypes.length ? cardId : '', coinTypes });
  return useMemo(
    () =>
      all.filter(({ coinType, address }) => {
        // The wallet is looked up by the holder's coin, as the hidden flag is on its address. A
        // position whose wallet or address isn't found stays in the list: only an address marked
        // as hidden removes it.
        const wallet = wallets.find(one => equalIgnoreCase(one.coinType, holderOf(coinType)));
        return !wallet?.addresses.some(one => one.hidden && equalIgnoreCase(one.address, address));
      }),
    [all, wallets],
  );
}

const useStakingInfoMap = () => useTypedSelector(selectStakingInfoMap);

export function useSpecifiedStakingInfo(coinType: CoinType | undefined): CoinStakingInfo | undefined {
  // Read even if there is no coin, because React needs the same hooks in the same order on every
  // render.
  const offers = useStakingInfoMap();
  return coinType === undefined ? undefined : findStakingInfoByCoinType(offers, coinType);
}

export const useDispatchStakingInfoMap = dispatcherOf(stakingActions.stakingInfoMapUpdated);

/**
 * `isWanted` is a dependency of the memo, so pass a function that is defined outside the
 * component. One created while rendering would filter and sort anew each time. `filter` returns a
 * new array, so sorting it leaves the store alone.
 */
function useOffers(isWanted: (offer: CoinStakingInfo) => boolean): CoinStakingInfo[] {
  const offers = useStakingInfoMap();
  return useMemo(() => Object.values(offers).filter(isWanted).sort(sortByMaxEstAPY), [offers, isWanted]);
}

/**
 * The `tokenId` divides the offers in two, so each offer is in exactly one of the two lists below.
 */
const isCoin = ({ tokenId }: CoinStakingInfo): boolean => !tokenId;
const isToken = ({ tokenId }: CoinStakingInfo): boolean => !!tokenId;

/** Offers for the chains' own coins, the highest yield first. */
export const usePosStakingInfoList = (): CoinStakingInfo[] => useOffers(isCoin);
export const useStableCoinInfoList = (): CoinStakingInfo[] => useOffers(isToken);

/**
 * The type asks for an entry for each flow, so a new flow doesn't compile until its coins are
 * chosen here.
 */
const OF_FLOW: Readonly<Record<QDFlowType, readonly CoinType[]>> = {
  [QDFlowType.QDMFlow]: StakingSupport.M,
  [QDFlowType.QDUFlow]: StakingSupport.UVO_OR_RO,
  [QDFlowType.QDRFlow]: StakingSupport.UVO_OR_RO,
  [QDFlowType.SWFlow]: StakingSupport.HOT,
};

/**
 * A coin has to pass both checks: the wallet can hold it, and it isn't one of the coins for
 * testing, unless testing is on. The order of the given list is kept.
 */
const current = (coinTypes: readonly CoinType[], isTesting: boolean, flow?: QDFlowType): CoinType[] =>
  coinTypes.filter(
    coinType => canHold(coinType, flow) && (isTesting || !includes(StakingSupport.TEST, coinType)),
  );

export const UiStakingCoinTypesChooser = {
  // For looking at offers without regard to a wallet: no flow is passed on to `canHold`.
  getStakingInfoListCoinTypes: (isTesting: boolean): CoinType[] =>
    current(StakingSupport.UVO_OR_RO, isTesting),

  // Without a flow there are no coins at all, unlike above, where a missing flow still gives the
  // general list.
  mapUserStakingInfoListCoinTypesFromWalletMode: (
    flow: QDFlowType | undefined,
    isTesting: boolean,
  ): CoinType[] => current((flow && OF_FLOW[flow]) ?? [], isTesting, flow),
};

/**
 * Defined once, outside the hook, so that each render gets the same array and memos that depend on
 * it hold.
 */
const NEWLY_SUPPORTED: readonly CoinType[] = [CoinType.BTC86];

/** Coins that can be staked since recently, in any wallet. */
export const useStakingNewlySupportedCoins = (): readonly CoinType[] => NEWLY_SUPPORTED;

/** All coins with offers, or only those that the current wallet can stake. */
export function useStakingSupportedCoinTypes(isOfCurrentWallet = false): CoinType[] {
  // Either switch is enough. The hook has to stay on the left: behind `||` it would be skipped
  // whenever the other is on, and the order of hooks would change.
  const isTesting = useFeatureOn(FeatureKey.FeaturesOnForTesting) || Config.isTestingEnabled();
  const hasWallet = !!useCardIdV2();
  const flow = useQDFlowType();
  return useMemo(() => {
    if (!isOfCurrentWallet) return UiStakingCoinTypesChooser.getStakingInfoListCoinTypes(isTesting);
    // The flow counts only together with a card. Without one it's undefined, and the list for the
    // current wallet is empty.
    const ofWallet = hasWallet ? flow : undefined;
    return UiStakingCoinTypesChooser.mapUserStakingInfoListCoinTypesFromWalletMode(ofWallet, isTesting);
  }, [isOfCurrentWallet, isTesting, hasWallet, flow]);
}

import { useCallback, useMemo } from 'react';
import { getStakingRoad } from '@/chains/stakingRoads';
import type { HeldPosition } from '@/chains/wallet/stakingRoad';
import type { AddressEntity } from '@/coins/addressEntity';
import type { CoinType } from '@/coins/coinType.table';
import { equalIgnoreCase } from '@/coins/lists';
import { getDelegationRepository } from '@/database/delegations/delegationRepository';
import { StakingStatus } from '@/database/delegations/userDelegation';
import { FetcherError } from '@/services/http/axiosFetcher';
import { refreshStakes } from '@/services/refresh/stakes';
import { getProviderBrandName, isV2StakingProduct, type ProviderName } from '@/services/staking/providers';
import { selectListed, showPositions } from '@/services/staking/sentPositions';
import { sumStaked } from '@/services/staking/stakeAssets';
import { getStakeService } from '@/services/staking/stakeService';
import {
  useCurrentUserDelegations,
  useDispatchStakingInfoMap,
  useSpecifiedStakingInfo,
} from '@/services/staking/stakingHooks';
import { useOneWalletByFilter } from '@/services/wallets/walletHooks';
import { isUnknownOffer, type StakingValidator } from '@/state/stakingInfo';
import { useInSightEffect } from '@/ui/hooks/screenFocus';
import { HOLDINGS_PAUSE_MS, useRepeatInSight } from '@/ui/hooks/useRepeatedAnswer';
import { useShownCoins } from '@/ui/hooks/useShownCoins';
import { useTask } from '@/utils/hooks/useTask';
import { polling } from '@/utils/polling';
import { SECOND } from '@/utils/time';
import { isStakedWhole } from './amountRules';
import { hasReward, type UserStakingDelegation, withHolders } from './positions';

const NONE: readonly StakingValidator[] = [];
/** How long the page waits until a stake is in a block. */
const LONGEST_WAIT = 20 * SECOND;

/**
 * A coin's staking offer and the current wallet's positions, with the chain's own validators or with one
 * partner. Returns the stored data first, and fetches them again on each visit.
 */
export function useStakedCoin(coinType: CoinType, partner?: ProviderName) {
  const known = useOneWalletByFilter({ coinType, includeAllAddresses: false });
  // With all addresses hidden, there is nothing to stake from. Adding the coin shows one again.
  const wallet = known?.addresses.length ? known : undefined;
  const addresses = wallet?.addresses;
  const cardId = wallet?.cardId ?? '';
  const offer = useSpecifiedStakingInfo(coinType);
  useShownCoins(coinType);
  const storeOffers = useDispatchStakingInfoMap();
  const delegations = useCurrentUserDelegations({ coinTypes: [coinType] });

  const isWanted = useCallback(
    (validator: Pick<StakingValidator, 'name' | 'protocol'>) => {
      const brandName = getProviderBrandName(validator);
      return partner ? brandName === partner : !isV2StakingProduct(coinType, brandName);
    },
    [coinType, partner],
  );
  const validators = useMemo(() => offer?.validators.filter(isWanted) ?? NONE, [offer, isWanted]);
  const { listed, sent, total } = useMemo(() => {
    const own = delegations.filter(row =>
      isWanted({ name: row.validatorName, protocol: row.validatorProtocol }),
    );
    const held = withHolders(own, addresses ?? []);
    const shown = showPositions(held);
    const amount = sumStaked(held);
    // What stays in the balance changes with it, and is listed later.
    const isCurrent = isStakedWhole(coinType) && shown.listed.length + shown.sent.length === 1;
    const toCurrent = (row: UserStakingDelegation) => (isCurrent ? { ...row, amount } : row);
    return { listed: shown.listed.map(toCurrent), sent: shown.sent.map(toCurrent), total: amount };
  }, [delegations, addresses, isWanted, coinType]);

  const request = { coinType, addresses: addresses?.map(({ address }) => address) ?? [] };
  const offers = useTask(
    async () => {
      const found = await getStakeService().fetchCoinListNoThrow([coinType]);
      if (!found.length) throw new FetcherError(`No offer for ${coinType} came.`);
      storeOffers(Object.fromEntries(found.map(info => [info.coinType, info])));
      // The response lacks this coin.
      const failed = found.find(isUnknownOffer);
      if (failed) throw new FetcherError(failed.errorMsg ?? '');
      return true;
    },
    { loading: true },
  );
  const positions = useTask(
    async () => {
      await refreshStakes(cardId, { delegationRequests: [request], shouldThrowError: true });
      return true;
    },
    { loading: true },
  );
  /**
   * Waits until the network shows a new stake that has no validator yet. Undefined if it already has one, or
   * if this takes too long: the coin's page then shows the next step later.
   */
  const waitForIdleStake = async (holder: AddressEntity): Promise<HeldPosition | undefined> => {
    if (!getStakingRoad(coinType).finish) return undefined;
    const filter = { cardId, coinTypes: [coinType], addresses: [holder.address] };
    const read = async () => selectListed(getDelegationRepository().queryDelegationsByFilter(filter));
    // As it was when the stake was ordered.
    const known = sumStaked(
      selectListed(delegations).filter(({ address }) => equalIgnoreCase(address, holder.address)),
    );
    const all = await polling(read, now => sumStaked(now) !== known, {
      interval: SECOND / 4,
      timeout: LONGEST_WAIT,
    }).catch(() => []);
    const position = all.find(({ status }) => status === StakingStatus.NOTFINISH);
    return position && { position, holder, positions: all };
  };
  /** The reward grows while the page is open, and networks may only pay out exactly what there is. */
  const withNewestReward = async (position: UserStakingDelegation): Promise<UserStakingDelegation> => {
    await refreshStakes(cardId, { delegationRequests: [request] }).catch(() => {});
    const { address, validatorAddress } = position;
    const filter = { cardId, coinTypes: [coinType], addresses: [address] };
    const same = selectListed(getDelegationRepository().queryDelegationsByFilter(filter)).find(
      row => row.validatorAddress === validatorAddress && hasReward(row),
    );
    return { ...position, reward: same?.reward ?? position.reward };
  };
  const { fetch: fetchOffers } = offers;
  const { fetch: fetchPositions } = positions;
  const refetch = useCallback(async () => {
    const [, isTold] = await Promise.all([fetchOffers(), fetchPositions()]);
    return !!isTold;
  }, [fetchOffers, fetchPositions]);
  const hasWallet = !!addresses?.length;
  // On each visit, and after the coin was added to the wallet.
  useInSightEffect(() => {
    void refetch();
    return () => {};
  }, `${coinType} ${hasWallet}`);
  // Others list a stake late, and rewards grow. Nobody needs to see that this is asked for.
  const follow = () => refreshStakes(cardId, { delegationRequests: [request] }).catch(() => {});
  const rhythm = { waitMs: HOLDINGS_PAUSE_MS, pauseMs: HOLDINGS_PAUSE_MS };
  useRepeatInSight(follow, hasWallet ? coinType : undefined, rhythm);

  return {
    wallet,
    offer,
    validators,
    /** Nobody takes new stakes. False as long as that isn't known. */
    isClosed: !!offer && !isUnknownOffer(offer) && !validators.some(({ supportStake }) => supportStake),
    /** Undefined while loading and after an error. Empty if nothing is staked. */
    positions: listed.length || sent.length || (positions.data && !positions.error) ? listed : undefined,
    /** Sent from this phone, and not listed yet. Nothing can be done with them on the chain. */
    sent,
    /** What counts as staked, which isn't always the sum of what is listed. */
    total,
    /** Nobody sees that a question is repeated after an error. */
    loading: [offers, positions].some(({ loading, error }) => loading && !error),
    error: positions.error ?? (offer?.validators.length ? undefined : offers.error),
    /** Resolves to whether the positions came. */
    refetch,
    /** For a button. */
    tryAgain: () => Promise.all([offers.tryAgain(), positions.tryAgain()]),
    waitForIdleStake,
    withNewestReward,
  };
}

export type StakedCoin = ReturnType<typeof useStakedCoin>;

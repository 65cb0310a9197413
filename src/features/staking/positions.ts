/** The staked positions of a coin, prepared for its pages. */
import type { AddressEntity } from '@/coins/addressEntity';
import { StakingSupport } from '@/coins/featureCoins';
import { equalIgnoreCase, includes } from '@/coins/lists';
import { StakingStatus, type UserDelegation } from '@/database/delegations/userDelegation';
import { getPositionBrandName } from '@/services/staking/providers';
import { sumStaked } from '@/services/staking/stakeAssets';
import type { StakingValidator } from '@/state/stakingInfo';
import { readDecimal } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';
import { isSameText } from '@/utils/texts';
import { DAY, HOUR, SECOND } from '@/utils/time';

/** A position with the address that holds it. */
export interface UserStakingDelegation extends UserDelegation {
  holder: AddressEntity;
}

/** Leaves out positions of addresses that the wallet no longer has, because it couldn't sign for them. */
export const withHolders = (
  delegations: readonly UserDelegation[],
  addresses: readonly AddressEntity[],
): UserStakingDelegation[] =>
  delegations.flatMap(delegation => {
    const holder = addresses.find(({ address }) => equalIgnoreCase(address, delegation.address));
    return holder ? [{ ...delegation, holder }] : [];
  });

/** If whole addresses are staked, the only way to add something is to stake another address. */
export const hasUnstakedAddress = (
  addresses: readonly AddressEntity[],
  delegations: readonly UserDelegation[],
): boolean =>
  addresses.some(
    ({ address, balance }) =>
      readDecimal(balance)?.gt(0) &&
      !delegations.some(delegation => equalIgnoreCase(delegation.address, address)),
  );

const { CONFIRMED, ACTIVE, ACTIVATING, NOTFINISH, NOTVOTE } = StakingStatus;
const { UNLOCK, INACTIVE, LOCK, UNBONDING, DEACTIVATING, UNCONFIRMED, FAIL, CLAIMABLE } = StakingStatus;

/** Positions that earn rewards, or will after one more step. */
const STAKED: readonly StakingStatus[] = [CONFIRMED, ACTIVE, ACTIVATING, NOTFINISH, NOTVOTE];

/** Sent from this phone, and not listed in time. */
export const isLate = ({ status }: UserDelegation): boolean => status === StakingStatus.LOCAL_EXPIRED;
export const isStaked = ({ status }: UserDelegation): boolean => STAKED.includes(status);
export const hasReward = ({ reward }: UserDelegation): boolean => !!readDecimal(reward)?.gt(0);

/** One position per address, with the sum of its amounts. */
export const joinByAddress = <T extends Pick<UserDelegation, 'address' | 'amount'>>(
  positions: readonly T[],
): T[] =>
  [...new Set(positions.map(({ address }) => address))].flatMap(owner => {
    const own = positions.filter(({ address }) => address === owner);
    const amount = BigNumber.sum(0, ...own.map(position => readDecimal(position.amount) ?? 0)).toFixed();
    return own.slice(0, 1).map(first => ({ ...first, amount }));
  });

/** The address that can best pay fees. */
export const findRichest = (addresses: readonly AddressEntity[]): AddressEntity | undefined =>
  [...addresses].sort(
    (a, b) => new BigNumber(readDecimal(b.balance) ?? 0).comparedTo(readDecimal(a.balance) ?? 0) ?? 0,
  )[0];

/** Combines all positions into one, at the address with the highest balance for fees. */
export function joinAll(positions: readonly UserStakingDelegation[]): UserStakingDelegation[] {
  const richest = findRichest(positions.map(({ holder }) => holder));
  const first = positions.find(({ holder }) => holder === richest);
  return first ? [{ ...first, amount: sumStaked(positions) }] : [];
}

export const totalRewardOf = (positions: readonly Pick<UserDelegation, 'reward'>[]): string =>
  BigNumber.sum(0, ...positions.map(({ reward }) => readDecimal(reward) ?? 0)).toFixed();

/** Some sources return seconds, others milliseconds. */
const toMilliseconds = (time: number): number => (String(time).length > 10 ? time : time * SECOND);

/** In whole days, rounded up, except for the first hour: eight days and a minute are eight. 0 if the time has passed. */
export function daysUntil(time: number | undefined, now: number): number {
  const left = toMilliseconds(time ?? 0) - now;
  return left > 0 ? Math.max(1, Math.ceil((left - HOUR) / DAY)) : 0;
}

/** Staked with a validator that isn't listed here, or not any more. False if there is no list. */
export const isElsewhere = (
  { validatorName, validatorAddress }: Pick<UserDelegation, 'validatorName' | 'validatorAddress'>,
  validators: readonly Pick<StakingValidator, 'address'>[],
): boolean =>
  !!validators.length &&
  !!validatorAddress &&
  !validatorName &&
  !validators.some(({ address }) => address.some(one => isSameText(one, validatorAddress)));

/** Grouped by validator. Positions without one come first, those with unlisted ones last. */
export function sortByValidator<
  T extends Pick<UserDelegation, 'validatorName' | 'validatorProtocol' | 'validatorAddress'>,
>(delegations: readonly T[], validators: readonly Pick<StakingValidator, 'address'>[]): T[] {
  const keyOf = (row: T) =>
    `${Number(isElsewhere(row, validators))}${getPositionBrandName(row).toUpperCase()}`;
  return [...delegations].sort((a, b) => (keyOf(a) < keyOf(b) ? -1 : Number(keyOf(a) > keyOf(b))));
}

type Tone = 'success' | 'highlight' | 'text3' | 'error';

interface Description {
  key:
    | 'staking_status_waits'
    | 'staking_status_starts'
    | 'staking_status_earned'
    | 'staking_status_earns'
    | 'staking_status_addMore'
    | 'staking_status_noVote'
    | 'staking_status_notFinished'
    | 'staking_status_leaving'
    | 'staking_status_leavingDays'
    | 'staking_status_free'
    | 'staking_status_failed'
    | 'sk_label_notSeen';
  tone: Tone;
}

/** The state of the position, or what the user should do about it. */
export function describe(position: UserDelegation, now: number, shouldAddMore = false): Description {
  const { status, expiration } = position;
  switch (status) {
    case UNCONFIRMED:
      return { key: 'staking_status_waits', tone: 'text3' };
    case ACTIVATING:
      return { key: 'staking_status_starts', tone: 'text3' };
    case CONFIRMED:
    case ACTIVE:
      if (shouldAddMore) return { key: 'staking_status_addMore', tone: 'error' };
      return hasReward(position)
        ? { key: 'staking_status_earned', tone: 'success' }
        : { key: 'staking_status_earns', tone: 'text3' };
    case NOTVOTE:
      return { key: 'staking_status_noVote', tone: 'highlight' };
    case NOTFINISH:
      return { key: 'staking_status_notFinished', tone: 'highlight' };
    case LOCK:
    case UNBONDING:
    case DEACTIVATING:
      return {
        key: daysUntil(expiration, now) ? 'staking_status_leavingDays' : 'staking_status_leaving',
        tone: 'text3',
      };
    case UNLOCK:
    case INACTIVE:
    case CLAIMABLE:
      return { key: 'staking_status_free', tone: 'highlight' };
    case StakingStatus.LOCAL_CLAIMED:
      // What stays in the balance doesn't come back.
      return includes(StakingSupport.BALANCE_STAKING_OVERLAP, position.coinType)
        ? { key: 'staking_status_waits', tone: 'text3' }
        : { key: 'staking_status_leaving', tone: 'text3' };
    case StakingStatus.LOCAL_EXPIRED:
      return { key: 'sk_label_notSeen', tone: 'error' };
    case FAIL:
      return { key: 'staking_status_failed', tone: 'error' };
    default:
      return { key: 'staking_status_waits', tone: 'text3' };
  }
}

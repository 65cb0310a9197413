/** The rules for amounts that can be staked. */
import { CoinType } from '@/coins/coinType.table';
import { equalIgnoreCase } from '@/coins/lists';
import { StakingStatus, type UserDelegation } from '@/database/delegations/userDelegation';
import { getDecimal } from '@/services/coins/coinLookup';
import { DOT_REMAINING_BALANCE_RECOMMENDED, getMaxStakeAmount } from '@/services/staking/stakeAssets';
import type { StakeRule } from '@/state/stakingInfo';
import type { TextKey } from '@/ui/i18n/translations';
import { readDecimal } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';
import { hasReward, isStaked } from './positions';

const { SOL, TRX, DOT, KSM, ADA, XTZ, ETH } = CoinType;

/** On these chains, the whole balance of an address is staked, so there is no amount to enter. */
export const isStakedWhole = (coinType: CoinType): boolean => coinType === ADA || coinType === XTZ;

/** One stake covers all addresses of the wallet, so nothing can be added to it later. */
export const isStakedTogether = (coinType: CoinType): boolean => coinType === ADA;

/** Only whole numbers are allowed. */
export const isInteger = (coinType: CoinType): boolean => coinType === TRX;

/** What must remain to pay the fees for unstaking. */
const RESERVES: Readonly<Record<CoinType, string>> = { [SOL]: '0.01' };

/** The same, but only as a recommendation. */
const RECOMMENDED: Readonly<Record<CoinType, string | number>> = {
  [DOT]: DOT_REMAINING_BALANCE_RECOMMENDED,
  [ETH]: '0.005',
};

/** The largest amount that the form accepts without a warning. */
export function getLargestAmount(coinType: CoinType, balance: string): string {
  const most = BigNumber.min(
    getMaxStakeAmount(balance, getDecimal(coinType)),
    new BigNumber(balance).minus(RESERVES[coinType] ?? RECOMMENDED[coinType] ?? 0),
  );
  return BigNumber.max(most, 0).toFixed();
}

/** With what was sent a moment ago. */
const sumOfStaked = (positions: readonly UserDelegation[]): BigNumber =>
  BigNumber.sum(
    0,
    ...positions
      .filter(one => isStaked(one) || one.status === StakingStatus.LOCAL_PENDING)
      .map(({ amount }) => readDecimal(amount) ?? 0),
  );

/**
 * What an address must have staked in all, on chains where smaller stakes earn nothing: they can't vote for a
 * validator, or aren't paid for it.
 */
export function getLeastToEarn(coinType: CoinType, stakeRule: StakeRule | undefined): BigNumber | undefined {
  if (isInteger(coinType)) return new BigNumber(1);
  if (coinType !== DOT && coinType !== KSM) return undefined;
  const { entryAmount, nominationLowestAmount } = stakeRule ?? {};
  return BigNumber.max(readDecimal(entryAmount) ?? 0, readDecimal(nominationLowestAmount) ?? 0);
}

/** What a position lacks to earn rewards, in coin units. Undefined if it is large enough. */
export function missingToEarn(
  position: UserDelegation,
  positions: readonly UserDelegation[],
  stakeRule: StakeRule | undefined,
): string | undefined {
  const { coinType, address } = position;
  const least = getLeastToEarn(coinType, stakeRule);
  if (!least || !isStaked(position)) return undefined;
  const own = positions.filter(other => equalIgnoreCase(other.address, address));
  const missing = least.minus(sumOfStaked(own));
  if (!missing.gt(0)) return undefined;
  return (isInteger(coinType) ? missing.integerValue(BigNumber.ROUND_UP) : missing).toFixed();
}

export interface AmountFault {
  key: TextKey;
  /** The amount in the text. */
  amount: string;
  /** Only a warning: the amount can still be staked. */
  isAllowed?: boolean;
}

interface StakeAmount {
  coinType: CoinType;
  amount: string;
  balance: string;
  stakeRule: StakeRule | undefined;
  /** The positions of the paying address. */
  positions: readonly UserDelegation[];
  /** Removes the minimum for Ether, for testers. */
  isTesting?: boolean;
}

/** The network's own minimum, and what it takes out of the amount for the account of each stake. */
const SOLANA = { leastStake: '1', accountRent: '0.00228288' };

function getLeastStake({ coinType, stakeRule, isTesting }: StakeAmount): BigNumber {
  const entry = readDecimal(stakeRule?.entryAmount) ?? new BigNumber(0);
  if (coinType === SOL) return BigNumber.max(entry, SOLANA.leastStake).plus(SOLANA.accountRent);
  return (isTesting && coinType === ETH ? new BigNumber(0) : entry).plus(stakeRule?.depositFee || 0);
}

/** The first problem with the amount. None while the balance is unknown. */
export function findAmountFault(stake: StakeAmount): AmountFault | undefined {
  const { coinType, amount, balance, stakeRule, positions } = stake;
  const value = readDecimal(amount);
  const held = readDecimal(balance);
  if (!held || !value?.gt(0)) return undefined;
  const reserve = RESERVES[coinType] ?? '0';
  const least = getLeastStake(stake);
  if (value.gt(held)) return { key: 'staking_error_balance', amount: balance };
  if (isInteger(coinType) && !value.isInteger()) return { key: 'staking_error_whole', amount };
  if (coinType === DOT || coinType === KSM) {
    // What is staked already counts.
    const missing = getLeastToEarn(coinType, stakeRule)?.minus(sumOfStaked(positions));
    return missing?.gt(value) ? { key: 'staking_error_least', amount: missing.toFixed() } : undefined;
  }
  // Whoever has less than that can't stake, whatever stays for fees.
  if (value.lt(least)) return { key: 'staking_error_least', amount: least.toFixed() };
  if (held.minus(value).lt(reserve)) {
    // The whole balance can be staked, but then nothing remains to pay for unstaking.
    const isAll = value.eq(held) && value.gt(least);
    return { key: isAll ? 'staking_tip_keep' : 'staking_error_keep', amount: reserve, isAllowed: isAll };
  }
  const kept = coinType === ETH && RECOMMENDED[ETH];
  return kept && held.minus(value).lt(kept)
    ? { key: 'staking_tip_keep', amount: String(kept), isAllowed: true }
    : undefined;
}

/** The first problem with an amount that is taken out of a stake. */
export function findUnstakeFault(
  coinType: CoinType,
  amount: string,
  staked: string,
): AmountFault | undefined {
  const value = readDecimal(amount);
  if (!value?.gt(0) || value.eq(staked)) return undefined;
  if (value.gt(staked)) return { key: 'staking_error_staked', amount: staked };
  return isInteger(coinType) && !value.isInteger() ? { key: 'staking_error_whole', amount } : undefined;
}

/** Once an address has too little staked to earn, nobody lists the reward that it hasn't claimed. */
export function hidesReward(
  { coinType, address }: UserDelegation,
  amount: string,
  positions: readonly UserDelegation[],
): boolean {
  const own = positions.filter(other => equalIgnoreCase(other.address, address));
  const least = getLeastToEarn(coinType, undefined);
  return (
    !!least &&
    own.some(hasReward) &&
    sumOfStaked(own)
      .minus(readDecimal(amount) ?? 0)
      .lt(least)
  );
}

/** The estimated reward per month, at the current rate. */
export function estimateReward(amount: string, apy: string | undefined): string {
  const rate = readDecimal(apy?.replace('%', ''));
  const value = readDecimal(amount);
  if (!rate || !value) return '0';
  return value.times(rate).div(100).div(12).decimalPlaces(4).toFixed();
}

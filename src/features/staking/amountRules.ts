/** The rules for amounts that can be staked. */
import { CoinType } from '@/coins/coinType.table';
import { equalIgnoreCase } from '@/coins/lists';
import type { UserDelegation } from '@/database/delegations/userDelegation';
import { getDecimal } from '@/services/coins/coinLookup';
import { DOT_REMAINING_BALANCE_RECOMMENDED, getMaxStakeAmount } from '@/services/staking/stakeAssets';
import type { StakeRule } from '@/state/stakingInfo';
import type { TextKey } from '@/ui/i18n/translations';
import { readDecimal } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';
import { isStaked } from './positions';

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

const sumOfStaked = (positions: readonly UserDelegation[]): BigNumber =>
  BigNumber.sum(0, ...positions.filter(isStaked).map(({ amount }) => readDecimal(amount) ?? 0));

/** What a position on Polkadot lacks to earn rewards, in coin units. Undefined if it is large enough. */
export function missingToEarn(
  position: UserDelegation,
  positions: readonly UserDelegation[],
  stakeRule: StakeRule | undefined,
): string | undefined {
  const least = readDecimal(stakeRule?.nominationLowestAmount);
  if (position.coinType !== DOT || !least || !isStaked(position)) return undefined;
  const own = positions.filter(({ address }) => equalIgnoreCase(address, position.address));
  const missing = least.minus(sumOfStaked(own));
  return missing.gt(0) ? missing.toFixed() : undefined;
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

/** The first problem with the amount. */
export function findAmountFault({
  coinType,
  amount,
  balance,
  stakeRule,
  positions,
  isTesting = false,
}: StakeAmount): AmountFault | undefined {
  const value = readDecimal(amount);
  const held = readDecimal(balance) ?? new BigNumber(0);
  if (!value?.gt(0)) return undefined;
  const reserve = RESERVES[coinType] ?? '0';
  const isFamilyOfDot = coinType === DOT || coinType === KSM;
  const entryAmount = isTesting && coinType === ETH ? 0 : stakeRule?.entryAmount || 0;
  const least = new BigNumber(entryAmount).plus(stakeRule?.depositFee || 0);
  if (value.gt(held)) return { key: 'staking_error_balance', amount: balance };
  if (isInteger(coinType) && !value.isInteger()) return { key: 'staking_error_whole', amount };
  if (held.minus(value).lt(reserve)) {
    // The whole balance can be staked, but then nothing remains to pay for unstaking.
    const isAll = value.eq(held) && value.gt(least);
    return { key: isAll ? 'staking_tip_keep' : 'staking_error_keep', amount: reserve, isAllowed: isAll };
  }
  if (isFamilyOfDot) {
    const lowest = readDecimal(stakeRule?.nominationLowestAmount);
    const isTooLittle = coinType === DOT && lowest && value.plus(sumOfStaked(positions)).lt(lowest);
    return isTooLittle ? { key: 'staking_error_least', amount: lowest.toFixed() } : undefined;
  }
  if (value.lt(least)) return { key: 'staking_error_least', amount: least.toFixed() };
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

/** The estimated reward per month, at the current rate. */
export function estimateReward(amount: string, apy: string | undefined): string {
  const rate = readDecimal(apy?.replace('%', ''));
  const value = readDecimal(amount);
  if (!rate || !value) return '0';
  return value.times(rate).div(100).div(12).decimalPlaces(4).toFixed();
}

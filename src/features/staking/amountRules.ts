/** What an amount has to be before it can be staked. */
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

/** All that an address holds is staked there: nobody types an amount. */
export const isStakedWhole = (coinType: CoinType): boolean => coinType === ADA || coinType === XTZ;

/** One stake covers all addresses of the wallet: who has it has nothing to add. */
export const isStakedTogether = (coinType: CoinType): boolean => coinType === ADA;

/** Only whole coins count. */
export const isInteger = (coinType: CoinType): boolean => coinType === TRX;

/** What has to stay for the fees of getting the rest back. */
const RESERVES: Readonly<Record<CoinType, string>> = { [SOL]: '0.01' };

/** The same, where people are only told about it. */
const RECOMMENDED: Readonly<Record<CoinType, string | number>> = {
  [DOT]: DOT_REMAINING_BALANCE_RECOMMENDED,
  [ETH]: '0.005',
};

/** The largest part of a balance that the form takes without a warning. */
export function getLargestAmount(coinType: CoinType, balance: string): string {
  const most = BigNumber.min(
    getMaxStakeAmount(balance, getDecimal(coinType)),
    new BigNumber(balance).minus(RESERVES[coinType] ?? RECOMMENDED[coinType] ?? 0),
  );
  return BigNumber.max(most, 0).toFixed();
}

const sumOfStaked = (positions: readonly UserDelegation[]): BigNumber =>
  BigNumber.sum(0, ...positions.filter(isStaked).map(({ amount }) => readDecimal(amount) ?? 0));

/** What a position lacks to earn on Polkadot, in coin units; nothing where it has enough. */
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
  /** The amount that the text mentions. */
  amount: string;
  /** Only a warning: the amount can be staked all the same. */
  isAllowed?: boolean;
}

interface StakeAmount {
  coinType: CoinType;
  amount: string;
  balance: string;
  stakeRule: StakeRule | undefined;
  /** At the address that pays. */
  positions: readonly UserDelegation[];
  /** Testers may stake as little Ether as they like. */
  isTesting?: boolean;
}

/** The first thing that is wrong with the amount. */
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
    // The whole of it can be staked; then nothing is left to get it back with.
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

/** What a stake brings in a month, at today's rate. */
export function estimateReward(amount: string, apy: string | undefined): string {
  const rate = readDecimal(apy?.replace('%', ''));
  const value = readDecimal(amount);
  if (!rate || !value) return '0';
  return value.times(rate).div(100).div(12).decimalPlaces(4).toFixed();
}

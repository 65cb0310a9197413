import { CoinType } from '@/coins/coinType.table';
import type { UserDelegation } from '@/database/delegations/userDelegation';
import type { UsdRateMap } from '@/database/prices/coinPrice';
import { convertAmountToFiat, readDecimal } from '@/utils/amounts';
import { BigNumber, plusBN } from '@/utils/decimal';

/** The staked amount of one coin, in coin units. */
export interface StakeAssetItem {
  coinType: CoinType;
  totalStakedAmount: string;
  /** To the cent. Absent if a price is unknown. */
  totalStakedFiatAmount?: string;
  totalRewardAmount?: string;
}

/** To the cent. Undefined if a price is unknown. */
export function calculateFiatAmount(
  amount: string | undefined,
  usdRate: string | undefined,
  fiatRate: string | undefined,
): string | undefined {
  // Some sources write "0" for an unknown price.
  if (!amount || !usdRate || usdRate === '0' || !fiatRate || fiatRate === '0') return undefined;
  return convertAmountToFiat(amount, usdRate, fiatRate);
}

/** The staked amount. On Solana, a stake has its own account: everything in it counts, including rewards. */
export const countedAmount = ({ coinType, amount, reward, extra }: UserDelegation): string =>
  coinType === CoinType.SOL ? extra?.stakeAccountBalance || plusBN(amount, readDecimal(reward) ?? 0) : amount;

/** The sum for one coin, including pending amounts. */
export const sumStaked = (delegations: readonly UserDelegation[]): string =>
  BigNumber.sum(
    0,
    ...delegations
      .filter(({ excludeFromStakedTotal }) => !excludeFromStakedTotal)
      .map(delegation => readDecimal(countedAmount(delegation)) ?? 0),
  ).toFixed();

/** Something is staked, or was earned. */
const isSomething = ({ totalStakedAmount, totalRewardAmount = '0' }: StakeAssetItem): boolean =>
  Number(totalStakedAmount) > 0 || Number(totalRewardAmount) > 0;

function mapStakeAssetItems(
  delegations: readonly UserDelegation[],
  usdRates: UsdRateMap,
  fiatRate: string | undefined,
): StakeAssetItem[] {
  const items = new Map<CoinType, StakeAssetItem>();
  for (const delegation of delegations) {
    if (delegation.excludeFromStakedTotal) continue;
    const { coinType, reward } = delegation;
    const item = items.get(coinType) ?? { coinType, totalStakedAmount: '0' };
    items.set(coinType, item);
    item.totalStakedAmount = plusBN(item.totalStakedAmount, readDecimal(countedAmount(delegation)) ?? 0);
    if (reward) item.totalRewardAmount = plusBN(item.totalRewardAmount ?? '0', readDecimal(reward) ?? 0);
  }
  // The list may still have what is back in the balance.
  const counted = [...items.values()].filter(isSomething);
  return counted.map(item => {
    const usdRate = usdRates.find(item.coinType);
    const totalStakedFiatAmount = calculateFiatAmount(item.totalStakedAmount, usdRate, fiatRate);
    return totalStakedFiatAmount === undefined ? item : { ...item, totalStakedFiatAmount };
  });
}

export const StakeAssetItemMapper = {
  mapStakeAssetItems,

  /** The most valuable first. */
  sortStakeAssetItems: (items: StakeAssetItem[]): StakeAssetItem[] =>
    items.sort((a, b) => Number(b.totalStakedFiatAmount ?? 0) - Number(a.totalStakedFiatAmount ?? 0)),

  /** Undefined if the value of one coin is unknown. */
  sumStakeAssetItems(items: readonly StakeAssetItem[]): string | undefined {
    const values = items.map(({ totalStakedFiatAmount }) => totalStakedFiatAmount);
    return values.includes(undefined)
      ? undefined
      : BigNumber.sum(0, ...values.map(value => value ?? 0)).toFixed();
  },
};

/** 1 % of the balance is kept for fees, but at most this amount. */
const LARGEST_RESERVE = '0.2';

/** The largest amount of a balance that can be staked. */
export function getMaxStakeAmount(balance: string, decimals: number): string {
  if (balance === '0') return '0';
  const reserve = new BigNumber(balance).div(100).decimalPlaces(decimals, BigNumber.ROUND_DOWN);
  return new BigNumber(balance).minus(BigNumber.min(reserve, LARGEST_RESERVE)).toFixed();
}

/** For forms with buttons for 25 %, 50 % and so on. */
export function getPercentageStakeAmount(balance: string, percent: string, decimals: number): string {
  return new BigNumber(balance).times(percent).div(100).toFixed(decimals);
}

/** The DOT that should stay in an account that stakes. */
export const DOT_REMAINING_BALANCE_RECOMMENDED = 1;

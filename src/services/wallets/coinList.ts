/** Sorts the coins in pickers. */
import { isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';

export interface CoinListItem {
  coinType: CoinType;
  name: string;
  /** The value of the balance in the user's currency. */
  fiatBalance: string;
  isUserAdded: boolean;
}

/** Larger amounts first. Texts that aren't numbers are equal to all others. */
export const compareAmountFn = (a: string, b: string): number =>
  Number.parseFloat(b) - Number.parseFloat(a) || 0;

/** Coins before tokens. */
export const compareCoinOrTokenFn = (a: CoinType, b: CoinType): number =>
  Number(isToken(a)) - Number(isToken(b));

export const compareNameFn = (a: string, b: string): number => (a === b ? 0 : a < b ? -1 : 1);

/** Sorts in place. The official coins are given in lower case. */
export function sortCoinList<List extends CoinListItem[] | undefined>(
  coins: List,
  officialCoinTypeSet?: ReadonlySet<CoinType>,
): List {
  const isOther = ({ coinType }: CoinListItem) =>
    Number(!!officialCoinTypeSet && !officialCoinTypeSet.has(coinType.toLowerCase()));
  coins?.sort(
    (a, b) =>
      compareAmountFn(a.fiatBalance, b.fiatBalance) ||
      Number(b.isUserAdded) - Number(a.isUserAdded) ||
      compareCoinOrTokenFn(a.coinType, b.coinType) ||
      isOther(a) - isOther(b) ||
      compareNameFn(a.name, b.name),
  );
  return coins;
}

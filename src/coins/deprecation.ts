/** Deprecated coins disappear from the lists, and aren't fetched any more. */
import { DateUtils } from '@/utils/dates';
import { getMainCoin } from './coinType';
import type { CoinType } from './coinType.table';
import { type DeprecateCoin, DeprecateCoins } from './deprecated.table';
import { includes } from './lists';

/**
 * Computed from the clock at each call. A coin whose two dates are equal, such as ZEN, goes
 * straight from Active to Deprecated.
 */
export enum DeprecationStatus {
  Active = 'active',
  /** Announced, but still supported. */
  Deprecating = 'deprecating',
  Deprecated = 'deprecated',
}

const RETIRED = new Map(DeprecateCoins.map(coin => [coin.coinType, coin]));

/**
 * The main coin is looked up first, so a token shares the fate of its chain. The second lookup
 * allows for a single token that is retired while its chain lives on.
 */
export const getDeprecateCoinByCoinType = (coinType: CoinType): DeprecateCoin | undefined =>
  RETIRED.get(getMainCoin(coinType)) ?? RETIRED.get(coinType);

/**
 * Each date belongs to the new state: at exactly deprecateTimeMillis the coin is already
 * Deprecated. A coin that isn't listed is Active.
 */
export function getDeprecationStatus(coin: DeprecateCoin | undefined): DeprecationStatus {
  const now = Date.now();
  if (!coin || now < coin.announcementTimeMillis) return DeprecationStatus.Active;
  return now < coin.deprecateTimeMillis ? DeprecationStatus.Deprecating : DeprecationStatus.Deprecated;
}

/**
 * An announcement alone doesn't count.
 */
export function isDeprecatedCoin(coinType: CoinType): boolean {
  const coin = getDeprecateCoinByCoinType(coinType);
  return !!coin && Date.now() >= coin.deprecateTimeMillis;
}

export const getDeprecatedDate = (coin: DeprecateCoin | undefined, format: string): string =>
  DateUtils.toFormatString(coin?.deprecateTimeMillis, format);

/** Returns only the coins listed as deprecated, regardless of the dates. */
export function filterDeprecatedCoinTypes<T extends { coinType: CoinType }>(items: readonly T[] = []): T[] {
  const retired = [...RETIRED.keys()];
  return items.filter(
    ({ coinType }) => includes(retired, getMainCoin(coinType)) || includes(retired, coinType),
  );
}

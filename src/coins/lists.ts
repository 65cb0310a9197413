/** Functions for lists and maps by coin type. They ignore case, because different sources differ in it. */
import { BigNumber } from '@/utils/decimal';
import { isSameText } from '@/utils/texts';
import type { CoinType } from './coinType.table';

/** False if either is empty. */
export function equalIgnoreCase(a: string | undefined, b: string | undefined): boolean {
  return !!a && !!b && isSameText(a, b);
}

export function includes(list: readonly (CoinType | undefined)[], value: CoinType | undefined): boolean {
  return list.some(entry => equalIgnoreCase(entry, value));
}

export const isInSupportCoinTypes = includes;

export function findStakingInfoByCoinType<T extends { coinType: CoinType }>(
  map: Readonly<Record<CoinType, T>>,
  coinType: CoinType,
): T | undefined {
  return map[coinType] ?? Object.values(map).find(info => equalIgnoreCase(info.coinType, coinType));
}

interface StakingOffer {
  maxEstAPY?: string | number;
}

/** Sorts by yield, highest first. */
export function sortByMaxEstAPY(a: StakingOffer | undefined, b: StakingOffer | undefined): number {
  return new BigNumber(b?.maxEstAPY || 0).minus(a?.maxEstAPY || 0).toNumber();
}

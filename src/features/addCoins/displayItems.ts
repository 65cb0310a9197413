/** Which of the coins that can be added are on the screen. */

import { CoinType } from '@/coins/coinType.table';
import { getNetworkChipCoinType } from '@/coins/featureCoins';
import type { UiAddCoinItem } from './useUiCoinItems';

export interface CoinQuery {
  searchText: string;
  /** The chosen network; all without one. */
  chip?: CoinType;
}

/** An address is pasted whole; of everything else a part will do. */
function mentions(item: UiAddCoinItem, wanted: string): boolean {
  const { coinName, chainLabel, coinSymbol, searchKeywords, tokenAddress } = item;
  return (
    [coinName, chainLabel, coinSymbol, searchKeywords].some(text => text.toLowerCase().includes(wanted)) ||
    tokenAddress.toLowerCase() === wanted
  );
}

/** Cardano's tokens come with their transactions: nobody adds them by hand. */
const isUnderChip = (coinType: CoinType, chip: CoinType) =>
  chip === CoinType.ADA
    ? coinType === CoinType.ADA
    : getNetworkChipCoinType(coinType) === getNetworkChipCoinType(chip);

export function getDisplayItems(
  items: readonly UiAddCoinItem[],
  { searchText, chip }: CoinQuery,
): UiAddCoinItem[] {
  const wanted = searchText.trim().toLowerCase();
  return items.filter(
    item => (!wanted || mentions(item, wanted)) && (!chip || isUnderChip(item.coinType, chip)),
  );
}

export enum NetworkHint {
  BTC = 'BTC',
  ADA = 'ADA',
}

/** What is to be known of a network before its coins are chosen. */
export function findNetworkHint({ searchText, chip }: CoinQuery): NetworkHint | undefined {
  const wanted = searchText.trim().toLowerCase();
  if (chip && getNetworkChipCoinType(chip) === CoinType.BTC) return NetworkHint.BTC;
  if (['btc', 'bitcoin'].includes(wanted)) return NetworkHint.BTC;
  if (chip === CoinType.ADA || ['ada', 'cardano'].includes(wanted)) return NetworkHint.ADA;
  return undefined;
}

/** Filters the coins that can be added. */

import { CoinType } from '@/coins/coinType.table';
import { getNetworkChipCoinType } from '@/coins/featureCoins';
import { readWords } from '@/ui/search/searchWords';
import type { UiAddCoinItem } from './useUiCoinItems';

export interface CoinQuery {
  searchText: string;
  /** The selected network, or undefined for all. */
  chip?: CoinType;
}

/** Addresses must match completely. Otherwise parts of words match, in any order: "usdt tron". */
function mentions(item: UiAddCoinItem, words: readonly string[]): boolean {
  const { coinName, chainLabel, coinSymbol, searchKeywords, tokenAddress } = item;
  const text = `${coinName}\n${chainLabel}\n${coinSymbol}\n${searchKeywords}`.toLowerCase();
  return words.every(word => text.includes(word)) || tokenAddress.toLowerCase() === words[0];
}

/** Cardano tokens are added automatically when they are received. */
const isUnderChip = (coinType: CoinType, chip: CoinType) =>
  chip === CoinType.ADA
    ? coinType === CoinType.ADA
    : getNetworkChipCoinType(coinType) === getNetworkChipCoinType(chip);

export function getDisplayItems(
  items: readonly UiAddCoinItem[],
  { searchText, chip }: CoinQuery,
): UiAddCoinItem[] {
  const words = readWords(searchText);
  return items.filter(
    item => (!words.length || mentions(item, words)) && (!chip || isUnderChip(item.coinType, chip)),
  );
}

export enum NetworkHint {
  BTC = 'BTC',
  ADA = 'ADA',
}

/** An explanation about a network, shown above its coins. */
export function findNetworkHint({ searchText, chip }: CoinQuery): NetworkHint | undefined {
  const wanted = searchText.trim().toLowerCase();
  if (chip && getNetworkChipCoinType(chip) === CoinType.BTC) return NetworkHint.BTC;
  if (['btc', 'bitcoin'].includes(wanted)) return NetworkHint.BTC;
  if (chip === CoinType.ADA || ['ada', 'cardano'].includes(wanted)) return NetworkHint.ADA;
  return undefined;
}

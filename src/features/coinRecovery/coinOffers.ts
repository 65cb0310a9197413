import type { CoinType } from '@/coins/coinType.table';

const offered = new Map<CoinType, number>();
const change = (coinType: CoinType, by: number) => offered.set(coinType, (offered.get(coinType) ?? 0) + by);

/** Call this while a screen offers a coin, so that no other screen does. Returns a function to end it. */
export function offerCoin(coinType: CoinType): () => void {
  change(coinType, 1);
  return () => void change(coinType, -1);
}

export const isCoinOffered = (coinType: CoinType): boolean => !!offered.get(coinType);

import type { CoinType } from '@/coins/coinType.table';

const offered = new Map<CoinType, number>();
const change = (coinType: CoinType, by: number) => offered.set(coinType, (offered.get(coinType) ?? 0) + by);

/** Somebody asks the person whether to add a coin: nobody else needs to. Call what it returns at the end. */
export function offerCoin(coinType: CoinType): () => void {
  change(coinType, 1);
  return () => void change(coinType, -1);
}

export const isCoinOffered = (coinType: CoinType): boolean => !!offered.get(coinType);

import type { CoinType } from '@/coins/coinType.table';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { findCoin } from '@/services/coins/coinLookup';
import { selectCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';

/** For coins, official tokens, and tokens that the person has added to the current card. */
export function findCoinFacts(coinType: CoinType): { symbol: string; decimals: number } | undefined {
  const coin = findCoin(coinType);
  if (coin) return coin;
  const cardId = selectCurrentCardId(getStore().getState());
  return cardId ? getWalletRepository().findOneByFilter({ cardId, coinType }) : undefined;
}

import type { CoinType } from '@/coins/coinType.table';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { findCoin } from '@/services/coins/coinLookup';
import { selectCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';

/** Of a coin, an official token, or a token that the person added: that one is known to the current card's wallets. */
export function findCoinFacts(coinType: CoinType): { symbol: string; decimals: number } | undefined {
  const coin = findCoin(coinType);
  if (coin) return coin;
  const cardId = selectCurrentCardId(getStore().getState());
  return cardId ? getWalletRepository().findOneByFilter({ cardId, coinType }) : undefined;
}

import { getTokenAddress } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { findCoin } from '@/services/coins/coinLookup';
import { hasNamesake } from '@/services/coins/namesakes';
import { selectCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { shortenAddress } from '@/ui/names/shortenAddress';

/** For coins, official tokens, and tokens that the person has added to the current card. */
export function findCoinFacts(coinType: CoinType): { symbol: string; decimals: number } | undefined {
  const coin = findCoin(coinType);
  if (coin) return coin;
  const cardId = selectCurrentCardId(getStore().getState());
  return cardId ? getWalletRepository().findOneByFilter({ cardId, coinType }) : undefined;
}

/**
 * Anybody can call a token "USDC", and pay with it: only the contract tells it from the network's own, so it is added.
 * Other alphabets have letters that look alike, and "5" of "000 USDC" reads like 5,000. This also holds for a token in the
 * wallet: a page may have had it added.
 */
export function nameToken(coinType: CoinType, symbol: string): string {
  const isTaken = /[^\x21-\x7e]/.test(symbol) || hasNamesake(symbol, coinType);
  return isTaken && !findCoin(coinType)
    ? `${symbol} (${shortenAddress(getTokenAddress(coinType), 6, 4)})`
    : symbol;
}

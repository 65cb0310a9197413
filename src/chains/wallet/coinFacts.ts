import { getTokenAddress } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getTokenMapValues } from '@/coins/tokenMap';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { getCoinConfigRepo } from '@/services/coins/coinConfigRepository';
import { findCoin } from '@/services/coins/coinLookup';
import { selectCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { shortenAddress } from '@/ui/names/shortenAddress';
import { isSameText } from '@/utils/texts';

/** For coins, official tokens, and tokens that the person has added to the current card. */
export function findCoinFacts(coinType: CoinType): { symbol: string; decimals: number } | undefined {
  const coin = findCoin(coinType);
  if (coin) return coin;
  const cardId = selectCurrentCardId(getStore().getState());
  return cardId ? getWalletRepository().findOneByFilter({ cardId, coinType }) : undefined;
}

/**
 * Anybody can call a token "USDC", and pay with it: only the contract tells it from the known one, so it is added. Also
 * on networks where the known one has another name, or none. Other alphabets have letters that look alike.
 */
export function nameToken(coinType: CoinType, symbol: string): string {
  const known = [...Object.values(getCoinConfigRepo().getCoinMap()), ...getTokenMapValues()];
  const isTaken = /[^\x20-\x7e]/.test(symbol) || known.some(coin => isSameText(coin.symbol, symbol));
  return isTaken && !findCoinFacts(coinType)
    ? `${symbol} (${shortenAddress(getTokenAddress(coinType), 6, 4)})`
    : symbol;
}

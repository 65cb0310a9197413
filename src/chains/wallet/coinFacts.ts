import { getMainCoin, getTokenAddress, isToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { findCoin } from '@/services/coins/coinLookup';
import { hasKnownSymbol, hasNamesake } from '@/services/coins/namesakes';
import { useCardIdV2 } from '@/state/currentCard';
import { shortenAddress } from '@/ui/names/shortenAddress';

export interface CoinFacts {
  symbol: string;
  decimals: number;
}

/** For coins, official tokens, and tokens that the person has added to a wallet. Guests have none. */
export function findCoinFacts(coinType: CoinType, cardId: string | undefined): CoinFacts | undefined {
  const coin = findCoin(coinType);
  if (coin) return coin;
  return cardId ? getWalletRepository().findOneByFilter({ cardId, coinType }) : undefined;
}

/** The same for the open wallet. */
export const useCoinFacts = (coinType: CoinType): CoinFacts | undefined =>
  findCoinFacts(coinType, useCardIdV2());

export const toShortContract = (coinType: CoinType) => shortenAddress(getTokenAddress(coinType), 6, 4);

/**
 * On Cardano, strangers' tokens come into the wallet by themselves: only its contract tells one that is called "ADA" from a
 * coin that is worth something.
 */
export function findContractOfCopy(coinType: CoinType, symbol: string): string | undefined {
  const isStrangers = isToken(coinType) && getMainCoin(coinType) === CoinType.ADA && !findCoin(coinType);
  return isStrangers && hasKnownSymbol(symbol) ? toShortContract(coinType) : undefined;
}

/**
 * Anybody can call a token "USDC", and pay with it: only the contract tells it from the network's own, so it is added.
 * Other alphabets have letters that look alike, and "5" of "000 USDC" reads like 5,000. This also holds for a token in the
 * wallet: a page may have had it added.
 */
export function nameToken(coinType: CoinType, symbol: string): string {
  const isTaken = /[^\x21-\x7e]/.test(symbol) || hasNamesake(symbol, coinType);
  return isTaken && !findCoin(coinType) ? `${symbol} (${toShortContract(coinType)})` : symbol;
}

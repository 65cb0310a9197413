/*
 * Gathers what callers ask about tokens in one object. Symbols, decimals and names come from the
 * map of official tokens, while the checks and parsers work on the coin type alone. An unlisted
 * token makes the getters for a single fact throw, but `getTokenInfo` answers undefined.
 */
import { getTokenAddress, isAdaToken, isSolanaToken, isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import {
  buildAdaTokenCoinType,
  buildAdaTokenInfo,
  mapSuiCoinType,
  parseAdaTokenParts,
  parseXrpTokenCoinType,
} from '@/coins/tokenId';
import { getTokenItemFromMap } from '@/coins/tokenMap';
import { TokenNotFoundError } from './coinLookup';

/**
 * Has its own error class, so callers can tell an unlisted token from other failures.
 */
function requireToken(coinType: CoinType) {
  const token = getTokenItemFromMap(coinType);
  if (!token) throw new TokenNotFoundError(`TokenUtils >> token not found by coinType=${coinType}`);
  return token;
}

/** Facts about official tokens, and what can be read from any token's coin type. */
export const TokenUtils = {
  isToken,
  isAdaToken,
  isSolanaToken,
  getTokenAddress,
  // The address is asked for only if this is a token. An empty address counts as none.
  hasTokenAddress: (coinType: CoinType): boolean => isToken(coinType) && !!getTokenAddress(coinType),

  getTokenInfo(
    coinType: CoinType,
  ): { contractAddress: string; decimals: number; symbol: string } | undefined {
    // The address below is taken from the entry's coin type and not from the argument, so it is
    // spelled as in the map should the two differ.
    const token = getTokenItemFromMap(coinType);
    return (
      token && {
        contractAddress: getTokenAddress(token.coinType),
        decimals: token.decimals,
        symbol: token.symbol,
      }
    );
  },

  // This and the next three getters suit official tokens only. Use `getTokenInfo` where a token
  // may be unlisted.
  getSymbolByCoinType: (coinType: CoinType): string => requireToken(coinType).symbol,
  getDecimalByCoinType: (coinType: CoinType): number => requireToken(coinType).decimals,
  getTokenNameByCoinType: (coinType: CoinType): string => requireToken(coinType).name,
  getExploreUrlByCoinType: (coinType: CoinType): string => requireToken(coinType).explorerTxUrl,

  buildAdaTokenCoinType,
  parseAdaTokenParts,
  buildAdaTokenInfo,
  parseXrpTokenCoinType,
  mapSuiCoinType,
};

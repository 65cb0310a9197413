/** Looks up coins and tokens. */
import { COIN_MAP, type CoinConfig } from '@/coins/coinConfig';
import { isToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { CoinNotFoundError } from '@/coins/tokenId';
import { getTokenItemFromMap, type TokenItem } from '@/coins/tokenMap';
import { getCoinConfigRepo } from './coinConfigRepository';

/** Thrown for unknown tokens: they may still exist on the chain. */
export class TokenNotFoundError extends CoinNotFoundError {
  override readonly name = 'TokenNotFoundError';
}

/** Official coins and tokens, and the user's networks. Tokens that the user added are found in the wallets. */
export function findCoin(coinType: CoinType): CoinConfig | TokenItem | undefined {
  return isToken(coinType) ? getTokenItemFromMap(coinType) : getCoinConfigRepo().getCoin(coinType);
}

export function requireCoin(coinType: CoinType, callerName: string): CoinConfig | TokenItem {
  const coin = findCoin(coinType);
  if (coin) return coin;
  const NotFoundError = isToken(coinType) ? TokenNotFoundError : CoinNotFoundError;
  throw new NotFoundError(`${callerName} >> coin not found by coinType=${coinType}`);
}

export const getSymbol = (coinType: CoinType): string => requireCoin(coinType, 'getSymbol').symbol;

export const getSymbolOrUndefined = (coinType: CoinType): string | undefined => findCoin(coinType)?.symbol;

/**
 * The coin that pays a coin's or token's fees, for sentences that say it's missing. Many networks have ETH, and what lies on one
 * pays nothing on another: "ETH (Base)".
 */
export function nameFeeCoin(coinType: CoinType): string {
  const chain = getCoinConfigRepo().getCoin(coinType);
  if (!chain) return '';
  const { symbol, uiChainLabel } = chain;
  return symbol === 'ETH' && chain.coinType !== CoinType.ETH ? `${symbol} (${uiChainLabel})` : symbol;
}

export const getDecimal = (coinType: CoinType): number => requireCoin(coinType, 'getDecimal').decimals;

export const getCoinName = (coinType: CoinType): string | undefined => findCoin(coinType)?.name;

/** The chain's name for tracking. */
export const getEventNetworkByCoinType = (coinType: CoinType): string | undefined =>
  getCoinConfigRepo().getCoin(coinType)?.uiChainLabel;

/** Official coins. Of several tokens with the same symbol, the best-known one. */
export function getCoinTypeBySymbol(symbol: string): CoinType {
  if (symbol === getSymbol(CoinType.ETH_USDT)) return CoinType.ETH_USDT;
  const found = Object.values(COIN_MAP).find(coin => coin.symbol === symbol);
  if (found) return found.coinType;
  throw new CoinNotFoundError(`getCoinTypeBySymbol >> coin not found by symbol=${symbol}`);
}

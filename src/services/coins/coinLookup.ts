/** Looks up what the application knows of a coin or token. */
import { COIN_MAP, type CoinConfig } from '@/coins/coinConfig';
import { isToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { CoinNotFoundError } from '@/coins/tokenId';
import { getTokenItemFromMap, type TokenItem } from '@/coins/tokenMap';
import { getCoinConfigRepo } from './coinConfigRepository';

/** The chain may still know the token. */
export class TokenNotFoundError extends CoinNotFoundError {
  override readonly name = 'TokenNotFoundError';
}

/** An official coin or token, or a network of the user's own. Tokens that the user added live in the wallets. */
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

export const getDecimal = (coinType: CoinType): number => requireCoin(coinType, 'getDecimal').decimals;

export const getCoinName = (coinType: CoinType): string | undefined => findCoin(coinType)?.name;

/** The chain's name, as tracking tells it. */
export const getEventNetworkByCoinType = (coinType: CoinType): string | undefined =>
  getCoinConfigRepo().getCoin(coinType)?.uiChainLabel;

/** Official main coins, and of all tokens the one that most people mean by its symbol. */
export function getCoinTypeBySymbol(symbol: string): CoinType {
  if (symbol === getSymbol(CoinType.ETH_USDT)) return CoinType.ETH_USDT;
  const found = Object.values(COIN_MAP).find(coin => coin.symbol === symbol);
  if (found) return found.coinType;
  throw new CoinNotFoundError(`getCoinTypeBySymbol >> coin not found by symbol=${symbol}`);
}

/** Converts between coin types and the backend's symbols. */
import { ObjectUtils } from '@/utils/objects';
import {
  COIN_TYPE_VS_API_COIN_SYMBOL_MAP,
  COIN_TYPE_VS_API_TOKEN_SYMBOL_MAP,
  TokenInfoNetwork,
  TokenInfoNetworkVsCoinType,
} from './backendSymbols.table';
import { getMainCoin, isToken } from './coinType';
import type { CoinType } from './coinType.table';
import { CoinNotFoundError, getTokenId } from './tokenId';

const COIN_SYMBOLS: Readonly<Record<CoinType, string>> = COIN_TYPE_VS_API_COIN_SYMBOL_MAP;

/** Also accepts the part of a token type before the ":", which isn't always the main coin. */
function getMainCoinOfPart(coinType: CoinType): CoinType {
  const mainCoin = getMainCoin(coinType);
  return mainCoin in COIN_SYMBOLS ? mainCoin : getMainCoin(`${mainCoin}:`);
}

export const getCoinSymbolForApi = (coinType: CoinType): string | undefined =>
  COIN_SYMBOLS[getMainCoinOfPart(coinType)];

/** The backend's symbol of the coin's chain. */
export function getApiCoinSymbol(coinType: CoinType): string {
  const symbol = getCoinSymbolForApi(coinType);
  if (!symbol) throw new CoinNotFoundError(`getApiCoinSymbol >> no backend symbol for coinType=${coinType}`);
  return symbol;
}

/** The field name for the transaction parameters of a chain's tokens. */
export const getApiTokenSymbol = (tokenPrefix: string): string | undefined =>
  COIN_TYPE_VS_API_TOKEN_SYMBOL_MAP[getMainCoinOfPart(tokenPrefix)] ?? getCoinSymbolForApi(tokenPrefix);

export const getTokenIdForApi = (coinType: CoinType): string | undefined =>
  isToken(coinType) ? (getTokenId(coinType) ?? undefined) : undefined;

export const getCurrencyType = (coinType: CoinType): 'TOKEN' | 'COIN' =>
  isToken(coinType) ? 'TOKEN' : 'COIN';

export function getCoinTypeForCryptoCurrencyApi(cryptoCurrency: string): CoinType {
  const wanted = cryptoCurrency.toLowerCase();
  const found = Object.entries(COIN_SYMBOLS).find(([, symbol]) => symbol.toLowerCase() === wanted);
  if (found) return found[0];
  throw new CoinNotFoundError(
    `getCryptoCurrencyForApi >> coinType not found by cryptoCurrency=${cryptoCurrency}`,
  );
}

/** The network on which the backend looks up a token of this coin's chain. */
export function getTokenInfoNetwork(coinType: CoinType): TokenInfoNetwork {
  const mainCoin = getMainCoin(coinType);
  const network = Object.values(TokenInfoNetwork).find(name => TokenInfoNetworkVsCoinType[name] === mainCoin);
  return ObjectUtils.checkNotNil(network, `getTokenInfoNetwork not supported coinType: ${coinType}`);
}

export const getCoinTypeFromTokenInfoNetwork = (network: TokenInfoNetwork): CoinType =>
  ObjectUtils.checkNotNil(
    TokenInfoNetworkVsCoinType[network],
    `getCoinTypeFromTokenInfoNetwork >>> network(${network}) is not define.`,
  );

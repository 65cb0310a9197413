/** Converts between coin types and the chains' own token IDs. */
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { getMainCoin, getTokenAddress, getTokenType, isToken } from './coinType';
import { CoinType } from './coinType.table';

export class CoinNotFoundError extends Error {
  override readonly name: string = 'CoinNotFoundError';
}

/** The token ID for the backend; null for a main coin. On the two Terra chains, main coins have one too. */
export function getTokenId(coinType: CoinType): string | null {
  const mainCoin = getMainCoin(coinType);
  const id = coinType.split(':')[1];
  if (mainCoin === CoinType.LUNA || mainCoin === CoinType.LUNC) return id ?? 'luna';
  if (!isToken(coinType)) return null;
  if (mainCoin === CoinType.BTC) return 'USDT';
  if (mainCoin === CoinType.SUI) return mapSuiCoinType(coinType);
  if (id) return id;
  throw new CoinNotFoundError(`getTokenId >> tokenId not found by tokenType=${coinType}`);
}

/** The Move type of a Sui token, which contains colons itself: "0x…::usdc::USDC". */
export const mapSuiCoinType = getTokenAddress;

/** 28 bytes in hex, followed by the asset's name. */
const POLICY_ID_LENGTH = 56;

export const buildAdaTokenCoinType = (policyIdAndAssetNameHex: string): CoinType =>
  getTokenType(CoinType.ADA, policyIdAndAssetNameHex);

export function parseAdaTokenParts(coinType: CoinType): { policyId: string; assetName: string } {
  const id = getTokenAddress(coinType);
  return { policyId: id.slice(0, POLICY_ID_LENGTH), assetName: id.slice(POLICY_ID_LENGTH) };
}

/** The token data in a token transfer. */
export interface TokenInfo {
  symbol: string;
  decimals: string;
  contractAddress: string;
}

export function buildAdaTokenInfo(
  coinType: CoinType,
  symbol: string,
  decimals: number | string,
): TokenInfo | undefined {
  if (!isToken(coinType)) return undefined;
  return { symbol, decimals: String(decimals), contractAddress: getTokenAddress(coinType) };
}

/** Nodes of the XRP Ledger return some codes with three letters, but transactions need 40 hex digits. */
export const toXrplCurrencyHex = (code: string): string =>
  code.length === 3
    ? bytesToHex(utf8ToBytes(code)).padStart(30, '0').padEnd(40, '0').toUpperCase()
    : code.toUpperCase();

/** The currency is 40 hex digits or a three-letter code. */
export function parseXrpTokenCoinType(coinType: CoinType): { currency: string; issuer: string } {
  const [currency = '', issuer = ''] = getTokenAddress(coinType).split('.');
  return { currency, issuer };
}

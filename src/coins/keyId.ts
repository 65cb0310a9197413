/**
 * Key IDs tell a card which key belongs to an address. They consist of the coin type and 8 hex digits for account (2),
 * chain (2) and address index (4). These functions read stored key IDs, and don't validate them.
 */
import { getMainCoin } from './coinType';
import type { CoinType } from './coinType.table';

export const KEY_ID_POSTFIX = '00000000';

export const extractCoinCodeFromKeyId = (keyId: string): CoinType => keyId.slice(0, -KEY_ID_POSTFIX.length);

export const trimCoinCodeFromKeyId = (keyId: string): string => keyId.slice(-KEY_ID_POSTFIX.length);

export const extractChainFromKeyId = (keyId: string): string => keyId.slice(-6, -4);

export const extractAddressIndexFromKeyId = (keyId: string): string => keyId.slice(-4);

export const getAddrIndexInDecimals = (keyId: string): number =>
  Number.parseInt(extractAddressIndexFromKeyId(keyId), 16);

export const getMainCoinTypeFromKeyId = (keyId: string): CoinType =>
  getMainCoin(extractCoinCodeFromKeyId(keyId));

/** The key of the network's main coin, which also signs for its tokens. */
export const getMainCoinKeyId = (keyId: string): string =>
  getMainCoinTypeFromKeyId(keyId) + trimCoinCodeFromKeyId(keyId);

export function extractPrefixFromCoinType(coinType: CoinType): string {
  return coinType.includes(':') ? (coinType.split(':', 1)[0] ?? '') : '';
}

/** The given index (also 0), or else the one from the key ID. */
export function getAddressIndex(keyId?: string, index?: number): number {
  if (typeof index === 'number' && index >= 0) return index;
  if (keyId) return getAddrIndexInDecimals(keyId);
  throw new Error(
    `utils.getAddressIndex >>> Unable to get index from addressIndex: ${index}, keyId: ${keyId}`,
  );
}

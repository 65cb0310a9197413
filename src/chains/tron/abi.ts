import { hexToBytes } from '@noble/hashes/utils.js';
import { sanitizeAddress } from 'coin-packages/tron/address';
import { TronUtils } from './tronUtils';

/** An address as the parameter of a contract call. */
export const encodeAddress = (address: string): string =>
  sanitizeAddress(TronUtils.toHexAddress(address)).padStart(64, '0');

/** Decodes a string that a contract call has returned. */
export function readText(hex = ''): string {
  const bytes = hexToBytes(hex);
  const length = bytes.length > 64 ? Number(BigInt(`0x${hex.slice(64, 128)}`)) : 0;
  return new TextDecoder().decode(bytes.subarray(64, 64 + length));
}

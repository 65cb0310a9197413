import { sha256 } from '@noble/hashes/sha2.js';
import { keccak_256 } from '@noble/hashes/sha3.js';
import { concatBytes, hexToBytes } from '@noble/hashes/utils.js';
import { createBase58check } from '@scure/base';
import { secp256k1 } from '@/utils/curves/secp256k1';

export const MAIN_NETWORK = 0x41;
export const base58check = createBase58check(sha256);

/** The same 20 bytes as an Ethereum address, encoded differently. The key is hex, compressed or not. */
export function pubKeyToAddress(publicKey: string): string {
  const point = secp256k1.Point.fromBytes(hexToBytes(publicKey)).toBytes(false);
  const account = keccak_256(point.subarray(1)).subarray(-20);
  return base58check.encode(concatBytes(Uint8Array.of(MAIN_NETWORK), account));
}

/** The account alone: 20 bytes in lower-case hex, without the network's byte. */
export const sanitizeAddress = (address: string): string =>
  address
    .replace(/^0x/i, '')
    .replace(/^41(?=.{40}$)/, '')
    .toLowerCase();

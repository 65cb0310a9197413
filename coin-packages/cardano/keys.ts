/** Public keys below a Cardano account (BIP32-Ed25519, Khovratovich and Law). All numbers are little-endian. */

import { bytesToNumberLE, numberToBytesLE } from '@noble/curves/utils.js';
import { hmac } from '@noble/hashes/hmac.js';
import { sha512 } from '@noble/hashes/sha2.js';
import { bytesToHex, concatBytes, hexToBytes } from '@noble/hashes/utils.js';
import { ed25519 } from '@/utils/curves/ed25519';

const { BASE, Fn, fromBytes } = ed25519.Point;

/** The role of a key: the second-to-last level of its path. */
export const Role = { Payment: 0, Stake: 2 } as const;

/** Both in hex: 32 bytes of key, 32 of chain code. An account is written as one text, the key first. */
const KEY_DIGITS = 64;

function deriveChild(extendedKey: Uint8Array, index: number): Uint8Array {
  const [key, chainCode] = [extendedKey.subarray(0, 32), extendedKey.subarray(32)];
  const digest = (tag: number) =>
    hmac(sha512, chainCode, concatBytes(Uint8Array.of(tag), key, numberToBytesLE(index, 4)));
  const shift = Fn.create(8n * bytesToNumberLE(digest(2).subarray(0, 28)));
  const child = fromBytes(key).add(BASE.multiply(shift));
  return concatBytes(child.toBytes(), digest(3).subarray(32));
}

/** Cached keys of the last account: its addresses share a stake key, and each payment derives the same keys again. */
let last = { accountKey: '', keys: new Map<string, Uint8Array>() };

/** The public key of 1852'/1815'/0'/role/index, in hex. */
export function derivePublicKey(accountKey: string, role: number, index: number): string {
  if (last.accountKey !== accountKey) last = { accountKey, keys: new Map() };
  const { keys } = last;
  const open = (path: string, derive: () => Uint8Array) => {
    const key = keys.get(path) ?? derive();
    keys.set(path, key);
    return key;
  };
  const level = open(`${role}`, () => deriveChild(hexToBytes(accountKey), role));
  return bytesToHex(open(`${role}/${index}`, () => deriveChild(level, index))).slice(0, KEY_DIGITS);
}

/*
 * Derives an Ed25519 private key from a seed with one HMAC-SHA512 round per path level, each keyed
 * with the right half of the previous result.
 */
import { hmac } from '@noble/hashes/hmac.js';
import { sha512 } from '@noble/hashes/sha2.js';
import { concatBytes, utf8ToBytes } from '@noble/hashes/utils.js';

const HARDENED = 0x80000000;

/** The private key of a path such as "m/44'/784'/0'" (SLIP-0010). */
export function deriveEd25519Key(seed: Uint8Array, path: string): Uint8Array {
  let node = hmac(sha512, utf8ToBytes('ed25519 seed'), seed);
  for (const level of path.replace('m/', '').split('/')) {
    if (!/^\d+'$/.test(level)) throw new Error(`deriveEd25519Key >>> not hardened: ${path}`);
    // A zero byte, the parent key, then the big-endian index at offset 33: 44' is written as
    // 0x8000002c.
    const data = concatBytes(Uint8Array.of(0), node.subarray(0, 32), new Uint8Array(4));
    new DataView(data.buffer).setUint32(33, HARDENED + Number.parseInt(level, 10));
    node = hmac(sha512, node.subarray(32), data);
  }
  return node.subarray(0, 32);
}

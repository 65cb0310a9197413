import { hmac } from '@noble/hashes/hmac.js';
import { sha512 } from '@noble/hashes/sha2.js';
import { concatBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { HARDENED } from './path';

/** The private key of an Ed25519 path (SLIP-0010): the left half of each step; the right half feeds the next. */
export function deriveSlip0010(seed: Uint8Array, levels: number[]): Uint8Array {
  let node = hmac(sha512, utf8ToBytes('ed25519 seed'), seed);
  for (const level of levels) {
    if (level < HARDENED) throw new Error('Ed25519 keys of SLIP-0010 have hardened levels only');
    const data = new Uint8Array(37);
    data.set(node.subarray(0, 32), 1);
    new DataView(data.buffer).setUint32(33, level);
    node = hmac(sha512, node.subarray(32), data);
  }
  return concatBytes(node.subarray(0, 32));
}

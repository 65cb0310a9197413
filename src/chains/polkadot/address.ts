/*
 * Checks by hand whether a text is an SS58 address of one of the given networks, without the
 * coin's own package.
 */
import { blake2b } from '@noble/hashes/blake2.js';
import { concatBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { base58 } from '@scure/base';

const CONTEXT = utf8ToBytes('SS58PRE');

/** Network, key (32 bytes) and two bytes of checksum. Network 42 stands for any. */
export function isPolkadotAddress(address: string, networks: readonly number[]): boolean {
  try {
    // A character outside the alphabet throws here, and the catch turns that into false.
    const bytes = base58.decode(address);
    const checksum = blake2b(concatBytes(CONTEXT, bytes.subarray(0, 33)));
    return (
      bytes.length === 35 &&
      networks.includes(bytes[0] ?? -1) &&
      bytes[33] === checksum[0] &&
      bytes[34] === checksum[1]
    );
  } catch {
    return false;
  }
}

import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex } from '@noble/hashes/utils.js';
import { createBase58check } from '@scure/base';

/** What makes an address begin with tz1, tz2, tz3, tz4 and KT1. */
const PREFIXES = ['06a19f', '06a1a1', '06a1a4', '06a1a6', '025a79'];

export function isTezosAddress(address: string): boolean {
  try {
    const bytes = createBase58check(sha256).decode(address);
    return bytes.length === 23 && PREFIXES.includes(bytesToHex(bytes.subarray(0, 3)));
  } catch {
    return false;
  }
}

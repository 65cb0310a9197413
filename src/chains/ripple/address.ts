import { sha256 } from '@noble/hashes/sha2.js';
import { concatBytes } from '@noble/hashes/utils.js';
import { base58xrp } from '@scure/base';
import { hash160 } from '../bitcoin/hash160';

const ACCOUNT = Uint8Array.of(0);

/** Base58Check, with the ledger's own alphabet. */
const encode = (account: Uint8Array): string =>
  base58xrp.encode(concatBytes(account, sha256(sha256(account)).subarray(0, 4)));

export const toRippleAddress = (publicKey: Uint8Array): string =>
  encode(concatBytes(ACCOUNT, hash160(publicKey)));

export function isRippleAddress(address: string): boolean {
  try {
    const bytes = base58xrp.decode(address);
    return bytes.length === 25 && bytes[0] === 0 && encode(bytes.subarray(0, 21)) === address;
  } catch {
    return false;
  }
}

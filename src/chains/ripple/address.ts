import { sha256 } from '@noble/hashes/sha2.js';
import { concatBytes } from '@noble/hashes/utils.js';
import { base58xrp } from '@scure/base';
import { hash160 } from '../bitcoin/hash160';

const ACCOUNT = Uint8Array.of(0);

/** Base58Check with the ledger's own alphabet. */
export function toRippleAddress(publicKey: Uint8Array): string {
  const account = concatBytes(ACCOUNT, hash160(publicKey));
  return base58xrp.encode(concatBytes(account, sha256(sha256(account)).subarray(0, 4)));
}

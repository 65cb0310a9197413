import { ripemd160 } from '@noble/hashes/legacy.js';
import { sha256 } from '@noble/hashes/sha2.js';

/** What most chains with Bitcoin's keys name an account by. */
export const hash160 = (bytes: Uint8Array): Uint8Array => ripemd160(sha256(bytes));

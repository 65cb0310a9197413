import { ripemd160 } from '@noble/hashes/legacy.js';
import { sha256 } from '@noble/hashes/sha2.js';

/** RIPEMD-160 of SHA-256, on which most addresses of secp256k1 chains are based. */
export const hash160 = (bytes: Uint8Array): Uint8Array => ripemd160(sha256(bytes));

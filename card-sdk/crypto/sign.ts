import { sha256 } from '@noble/hashes/sha2.js';
import { secp256k1 } from '@/utils/curves/secp256k1';
import { hexToBytes } from '../utils/hex';

/**
 * ECDSA over the SHA-256 of a message, in DER. A message in hex stands for its bytes; it is never signed as text.
 */
export function sign(message: string | Uint8Array, privateKey: string): Uint8Array {
  const bytes = typeof message === 'string' ? hexToBytes(message) : message;
  return secp256k1.sign(sha256(bytes), hexToBytes(privateKey), { prehash: false, format: 'der' });
}

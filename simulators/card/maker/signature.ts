import { secp256k1 } from '@noble/curves/secp256k1.js';
import { makerPrivateKey } from '../secrets';

/** A DER signature is at most this long, and fills the field from the right. */
export const SIGNATURE_BYTES = 72;

const publicKey = secp256k1.getPublicKey(makerPrivateKey);

/** The maker's ECDSA signature over the SHA-256 of some data: DER, filled up with zeros in front to 72 bytes. */
export function signAsMaker(data: Uint8Array): Uint8Array {
  const der = secp256k1.sign(data, makerPrivateKey, { format: 'der' });
  const field = new Uint8Array(SIGNATURE_BYTES);
  field.set(der, SIGNATURE_BYTES - der.length);
  return field;
}

/** A DER signature without the zeros in front of it. */
const trimSignature = (field: Uint8Array): Uint8Array => field.subarray(field.findIndex(byte => byte !== 0));

export function isSignedByMaker(data: Uint8Array, field: Uint8Array): boolean {
  return isSignature(data, field, publicKey);
}

/** Whether a field holds the owner's signature over the SHA-256 of the data. Its s may be high or low. */
export function isSignature(data: Uint8Array, field: Uint8Array, owner: Uint8Array): boolean {
  try {
    return secp256k1.verify(trimSignature(field), data, owner, { format: 'der', lowS: false });
  } catch {
    return false;
  }
}

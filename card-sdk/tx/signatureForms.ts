import { cbc } from '@noble/ciphers/aes.js';
import { numberToHexUnpadded } from '@noble/curves/utils.js';
import { bytesToHex } from '@noble/hashes/utils.js';
import { secp256k1 } from '@/utils/curves/secp256k1';
import { SDKError } from '../error';
import { hexToBytes } from '../utils/hex';

/** The two forms in which a caller can have a card's signature. */
export enum SignatureType {
  Canonical = 'Canonical',
  DER = 'DER',
}

/** r and the low s in hex: whole bytes, none of them a leading zero. */
export interface CanonicalSignature {
  r: string;
  s: string;
}

export interface SignatureForms {
  [SignatureType.Canonical]: CanonicalSignature;
  /** An ECDSA signature in strict DER (BIP 66), or a Schnorr or Ed25519 signature as the card made it. */
  [SignatureType.DER]: Uint8Array;
}

/**
 * Schnorr (BIP 340) and Ed25519 (RFC 8032) signatures are 64 bytes without a frame. An ECDSA signature in
 * DER gets that short about once in 2^48. A raw signature must stay unchanged: its second half isn't an ECDSA s.
 */
const RAW_SIGNATURE_BYTES = 64;

const { Signature, Point } = secp256k1;

/** Any s has a twin, n - s, that verifies as well; chains accept only the lower one. */
function readLowS(der: Uint8Array) {
  const signature = Signature.fromBytes(der, 'der');
  return signature.hasHighS() ? new Signature(signature.r, Point.Fn.ORDER - signature.s) : signature;
}

export const toDer = ({ r, s }: CanonicalSignature): Uint8Array =>
  new Signature(BigInt(`0x${r}`), BigInt(`0x${s}`)).toBytes('der');

const write: { [T in SignatureType]: (signature: Uint8Array) => SignatureForms[T] } = {
  [SignatureType.Canonical](signature) {
    if (signature.length === RAW_SIGNATURE_BYTES) {
      throw new SDKError('formatSignature', 'canonicalSignature type error');
    }
    const { r, s } = readLowS(signature);
    return { r: numberToHexUnpadded(r), s: numberToHexUnpadded(s) };
  },
  [SignatureType.DER](signature) {
    return signature.length === RAW_SIGNATURE_BYTES ? signature : readLowS(signature).toBytes('der');
  },
};

/** The signature that a Ro card returns in clear. */
export function formatSignature<T extends SignatureType>(signature: string, type: T): SignatureForms[T] {
  return write[type](hexToBytes(signature));
}

/**
 * The signature that a Uvo card returns encrypted (AES-256-CBC, zero IV), opened with the key that the card
 * releases once its user has approved the transaction.
 */
export function decryptSignatureFromSE<T extends SignatureType>(
  encryptedSignature: string,
  signatureKey: string,
  type: T,
): SignatureForms[T] {
  const cipher = cbc(hexToBytes(signatureKey), new Uint8Array(16));
  return formatSignature(bytesToHex(cipher.decrypt(hexToBytes(encryptedSignature))), type);
}

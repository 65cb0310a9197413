/**
 * Builders for the fields of a script argument, in hex. Cards read fields by their offsets: a field that is too long would
 * shift all others, and the card would display something else than it signs. So values that don't fit throw.
 */

import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { handleHex } from 'card-sdk/utils/hex';

export function numberField(value: number | bigint, bytes: number, name: string): string {
  if (
    (typeof value === 'number' && !Number.isSafeInteger(value)) ||
    value < 0 ||
    value >= 256n ** BigInt(bytes)
  ) {
    throw new RangeError(`${name}: ${value} does not fit ${bytes} bytes`);
  }
  return value.toString(16).padStart(bytes * 2, '0');
}

/** A value that is already in hex: a hash, an address, a key. */
export function bytesField(hex: string, bytes: number, name: string): string {
  const digits = handleHex(hex).toLowerCase();
  if (digits.length !== bytes * 2 || /[^\da-f]/.test(digits)) {
    throw new RangeError(`${name}: "${hex}" is not ${bytes} bytes in hex`);
  }
  return digits;
}

export const isAscii = (text: string): boolean => /^[\x20-\x7e]*$/.test(text);

/** Padded with zero bytes at the end. */
export function textField(text: string, bytes: number, name: string): string {
  if (!isAscii(text) || text.length > bytes) {
    throw new RangeError(`${name}: "${text}" is not ASCII of at most ${bytes} characters`);
  }
  return bytesToHex(utf8ToBytes(text)).padEnd(bytes * 2, '0');
}

const SIGNATURE_DIGITS = 72 * 2;

/** The maker's signature in DER; all zeros if there is none. */
export function signatureField(signature: string): string {
  if (signature.length > SIGNATURE_DIGITS)
    throw new RangeError('A signature of the maker has 72 bytes at most');
  return signature.padStart(SIGNATURE_DIGITS, '0');
}

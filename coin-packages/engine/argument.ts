/**
 * The fields of a script argument, in hex. A card counts bytes: a field that is too long would shift all that follow,
 * and a card would show one thing and sign another. So whatever does not fit throws, before the card hears of it.
 */

import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { utils } from 'card-sdk';

/** The path of an address key (BIP-44), with its length in front. */
export async function pathField(coinType: string, addressIndex: number): Promise<string> {
  const path = await utils.getPath(coinType, addressIndex);
  return numberField(path.length / 2, 1, 'path length') + path;
}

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

export const isAscii = (text: string): boolean => /^[\x20-\x7e]*$/.test(text);

/** Filled up with zero bytes behind it. */
export function textField(text: string, bytes: number, name: string): string {
  if (!isAscii(text) || text.length > bytes) {
    throw new RangeError(`${name}: "${text}" is not ASCII of at most ${bytes} characters`);
  }
  return bytesToHex(utf8ToBytes(text)).padEnd(bytes * 2, '0');
}

const SIGNATURE_DIGITS = 72 * 2;

/** A signature of the maker in DER; zeros stand for none. */
export function signatureField(signature: string): string {
  if (signature.length > SIGNATURE_DIGITS)
    throw new RangeError('A signature of the maker has 72 bytes at most');
  return signature.padStart(SIGNATURE_DIGITS, '0');
}

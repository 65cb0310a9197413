import { hexToBytes as decode } from '@noble/hashes/utils.js';

/** Bytes of a hex text. Its error has a fixed text: the digits may be a seed, and errors end up in logs. */
export function hexToBytes(hex: string): Uint8Array {
  try {
    return decode(hex);
  } catch {
    throw new Error('Expected whole bytes in hex');
  }
}

/** A number in lower-case hex, filled up with zeros in front to this many bytes. */
export const numberToHex = (value: number, bytes = 1): string => value.toString(16).padStart(bytes * 2, '0');

export const removeHex0x = (text: string): string => (text.startsWith('0x') ? text.slice(2) : text);

/** Whole bytes without "0x": an odd number of digits gets a leading zero. */
export function handleHex(text = ''): string {
  const digits = removeHex0x(text);
  return digits.length % 2 ? `0${digits}` : digits;
}

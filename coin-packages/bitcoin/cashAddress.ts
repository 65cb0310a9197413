/** Bitcoin Cash's address encoding. Kaspa uses the same alphabet and checksum. */
import { bech32 } from '@scure/base';

export const ALPHABET = 'qpzry9x8gf2tvdw0s3jn54khce6mua7l';
const GENERATORS = [0x98f2bc8e61n, 0x79b76d99e2n, 0xf33e5fb3c4n, 0xae2eabe2a8n, 0x1e4f43e470n];

/** The checksum of the CashAddr specification ("PolyMod"): 0 if prefix, a 0, words and their checksum fit together. */
export function polymod(values: readonly number[]): bigint {
  let checksum = 1n;
  for (const value of values) {
    const top = checksum >> 35n;
    checksum = ((checksum & 0x07ffffffffn) << 5n) ^ BigInt(value);
    for (const [bit, generator] of GENERATORS.entries()) if ((top >> BigInt(bit)) & 1n) checksum ^= generator;
  }
  return checksum ^ 1n;
}

/** The version byte tells the address type and the payload's length. */
export function encodeCashAddress(prefix: string, version: number, payload: Uint8Array): string {
  const words = bech32.toWords(Uint8Array.of(version, ...payload));
  const checksum = polymod([...[...prefix].map(c => c.charCodeAt(0) & 31), 0, ...words, ...Array(8).fill(0)]);
  const checksumWords = Array.from({ length: 8 }, (_, i) => Number((checksum >> BigInt(5 * (7 - i))) & 31n));
  return `${prefix}:${[...words, ...checksumWords].map(word => ALPHABET[word]).join('')}`;
}

/** Returns version byte and payload, or undefined for a wrong prefix or checksum. */
export function decodeCashAddress(address: string, prefix: string): Uint8Array | undefined {
  const text = address.includes(':') ? address : `${prefix}:${address}`;
  if (text !== text.toLowerCase() && text !== text.toUpperCase()) return undefined;
  const [found, body = ''] = text.toLowerCase().split(':');
  const words = [...body].map(character => ALPHABET.indexOf(character));
  if (found !== prefix || words.length < 9 || words.includes(-1)) return undefined;
  if (polymod([...[...prefix].map(c => c.charCodeAt(0) & 31), 0, ...words]) !== 0n) return undefined;
  return bech32.fromWordsUnsafe(words.slice(0, -8)) || undefined;
}

/**
 * The parts of CBOR (RFC 8949) that Cardano transactions need, in hex. Lengths and numbers are always written in their
 * shortest form.
 */
import { hexToBytes } from '@noble/hashes/utils.js';
import { ByteReader } from '@/utils/byteReader';

const SIZES = [1, 2, 4, 8];

function head(major: number, value: number | bigint): string {
  const number = BigInt(value);
  if (number < 0n || number >= 2n ** 64n) throw new RangeError(`CBOR has no whole number ${value}`);
  const first = (extra: number) => ((major << 5) | extra).toString(16).padStart(2, '0');
  if (number < 24n) return first(Number(number));
  const at = SIZES.findIndex(bytes => number < 256n ** BigInt(bytes));
  return first(24 + at) + number.toString(16).padStart(2 * (SIZES[at] ?? 8), '0');
}

export const uint = (value: number | bigint | string): string => head(0, BigInt(value));
export const byteStringHead = (length: number): string => head(2, length);
export const byteString = (hex: string): string => byteStringHead(hex.length / 2) + hex;
export const arrayHead = (count: number): string => head(4, count);
export const mapHead = (count: number): string => head(5, count);

/**
 * The end of the item that starts at `start`. Items of indefinite length aren't supported: nothing here writes them.
 */
export function endOfItem(bytes: Uint8Array, start: number): number {
  const first = bytes[start];
  if (first === undefined) throw new RangeError('CBOR ends too early');
  const [major, extra] = [first >> 5, first & 31];
  if (extra > 27) throw new RangeError('CBOR of another kind');
  const size = extra < 24 ? 0 : 2 ** (extra - 24);
  let value = extra < 24 ? extra : 0;
  for (const byte of bytes.subarray(start + 1, start + 1 + size)) value = value * 256 + byte;
  let end = start + 1 + size;
  if (major === 2 || major === 3) end += value;
  const items = [0, 0, 0, 0, value, 2 * value, 1, 0][major] ?? 0;
  for (let item = 0; item < items; item += 1) end = endOfItem(bytes, end);
  if (end > bytes.length) throw new RangeError('CBOR ends too early');
  return end;
}

/** Bytes are hex. */
export type Item = bigint | string | null | boolean | Item[] | Map<Item, Item>;

const SIMPLE: Readonly<Record<number, Item>> = { 20: false, 21: true, 22: null };

/** Decodes hex that holds exactly one item. Sets, which are lists with a tag, are read as lists. */
export function readItem(hex: string): Item {
  const reader = new ByteReader(hexToBytes(hex));
  const item = read(reader);
  if (!reader.isAtEnd) throw new RangeError('CBOR goes on behind its end');
  return item;
}

function read(reader: ByteReader): Item {
  const [first = 0] = reader.take(1);
  const [major, extra] = [first >> 5, first & 31];
  if (extra > 27) throw new RangeError('CBOR of another kind');
  const value = extra < 24 ? BigInt(extra) : reader.big(2 ** (extra - 24));
  const count = Number(value);
  switch (major) {
    case 0:
      return value;
    case 2:
      return reader.hex(count);
    case 3:
      return reader.text(count);
    case 4:
      return Array.from({ length: count }, () => read(reader));
    case 5:
      return new Map(Array.from({ length: count }, () => [read(reader), read(reader)]));
    case 6:
      return read(reader);
    default:
      return SIMPLE[count] ?? null;
  }
}

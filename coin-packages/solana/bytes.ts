import { hexToBytes } from '@noble/hashes/utils.js';

/** The largest transaction that fits into one network packet, without the headers. */
export const PACKET_DATA_SIZE = 1232;

/** Seven bits per byte, lowest first. The top bit is set if another byte follows. */
export function encodeLength(bytes: number[], length: number): void {
  if (!Number.isInteger(length) || length < 0 || length > 0xffff)
    throw new RangeError(`${length} is no compact length`);
  let rest = length;
  for (; rest > 0x7f; rest >>= 7) bytes.push((rest & 0x7f) | 0x80);
  bytes.push(rest);
}

export function compact(length: number): Uint8Array {
  const bytes: number[] = [];
  encodeLength(bytes, length);
  return Uint8Array.from(bytes);
}

/** Removes the length from the front, and returns it. */
export function decodeLength(bytes: number[]): number {
  let length = 0;
  for (let shift = 0; shift < 21; shift += 7) {
    const [byte = 0] = take(bytes, 1);
    length |= (byte & 0x7f) << shift;
    if (byte < 0x80) return length;
  }
  throw new RangeError('A compact length has three bytes at most');
}

/** Removes bytes from the front, and returns them. */
export function take(bytes: number[], count: number): Uint8Array {
  if (bytes.length < count) throw new RangeError(`${count} bytes are expected, ${bytes.length} are left`);
  return Uint8Array.from(bytes.splice(0, count));
}

/** Little-endian, as all numbers in Solana's instructions. */
export function little(value: string | number | bigint, bytes: 4 | 8): Uint8Array {
  const whole = BigInt(value);
  if (whole < 0n || whole >= 1n << BigInt(bytes * 8))
    throw new RangeError(`${value} does not fit ${bytes} bytes`);
  return hexToBytes(whole.toString(16).padStart(bytes * 2, '0')).reverse();
}

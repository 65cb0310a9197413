import { bytesToHex } from '@noble/hashes/utils.js';
import { PathType } from 'card-sdk/commands.table';

/** Marks a level that only the private key can derive (BIP-32). */
export const HARDENED = 0x80000000;

export interface KeyPath {
  type: PathType;
  levels: number[];
}

const isPathType = (code: string): code is PathType => (Object.values(PathType) as string[]).includes(code);

/** A path as it reaches a card: its type (1 byte), then the levels (4 bytes each, big-endian). */
export function readPath(bytes: Uint8Array): KeyPath {
  const type = bytesToHex(bytes.subarray(0, 1));
  if (!isPathType(type) || bytes.length % 4 !== 1) throw new Error('Not a path');
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.length);
  const levels = Array.from({ length: (bytes.length - 1) / 4 }, (_, index) => view.getUint32(1 + index * 4));
  return { type, levels };
}

/** Splits data that starts with a path and its length, as everything does that is to be signed. */
export function splitAtPath(data: Uint8Array): [path: Uint8Array, rest: Uint8Array] {
  const end = 1 + (data[0] ?? 0);
  return [data.subarray(1, end), data.subarray(end)];
}

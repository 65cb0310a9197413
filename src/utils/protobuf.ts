/** Encodes and decodes messages of Protocol Buffers 3, field by field. Default values are left out, as specified. */
import { concatBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { ByteReader } from './byteReader';

function varint(value: bigint): Uint8Array {
  if (value < 0n) throw new RangeError(`${value} is below zero`);
  const bytes: number[] = [];
  for (let rest = value; ; rest >>= 7n) {
    if (rest < 0x80n) return Uint8Array.of(...bytes, Number(rest));
    bytes.push(Number(rest & 0x7fn) | 0x80);
  }
}

/** Negative numbers aren't supported: they have another encoding. */
export const protoNumber = (field: number, value: number | bigint): Uint8Array =>
  value ? concatBytes(varint(BigInt(field) << 3n), varint(BigInt(value))) : new Uint8Array();

/** Bytes, a text, or a nested message. */
export function protoBytes(field: number, value: Uint8Array | string): Uint8Array {
  const bytes = typeof value === 'string' ? utf8ToBytes(value) : value;
  if (!bytes.length) return bytes;
  return concatBytes(varint((BigInt(field) << 3n) | 2n), varint(BigInt(bytes.length)), bytes);
}

/** The values of each field: numbers, or bytes for everything else. */
export function readProto(message: Uint8Array): Map<number, (bigint | Uint8Array)[]> {
  const reader = new ByteReader(message);
  const fields = new Map<number, (bigint | Uint8Array)[]>();
  while (!reader.isAtEnd) {
    const key = Number(reader.grouped());
    const type = key & 7;
    if (type !== 0 && type !== 2) throw new Error(`A field of type ${type}`);
    const values = fields.get(key >> 3) ?? [];
    fields.set(key >> 3, [...values, type ? reader.withLength() : reader.grouped()]);
  }
  return fields;
}

import { bytesToHex } from '@noble/hashes/utils.js';

/**
 * Cuts an argument into fields of fixed widths. Throws if bytes are left over: then it is an argument of another kind.
 */
export function cutFields(data: Uint8Array, ...widths: number[]): Uint8Array[] {
  let end = 0;
  const fields: Uint8Array[] = [];
  for (const width of widths) {
    fields.push(data.subarray(end, end + width));
    end += width;
  }
  if (end !== data.length) throw new Error(`An argument of ${data.length} bytes, not ${end}`);
  return fields;
}

/** Big-endian. */
export const toNumber = (field: Uint8Array = new Uint8Array()): bigint =>
  BigInt(`0x${bytesToHex(field) || 0}`);

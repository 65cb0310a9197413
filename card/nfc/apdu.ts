import { concatBytes, hexToBytes } from '@noble/hashes/utils.js';

/** The position of CLA in the SDK's command frame, after two bytes that only the frame needs. */
const HEAD = { start: 2 * 2, end: 6 * 2 };

/**
 * Converts a command frame and its data to a command APDU (ISO 7816-4). The last byte of the data is the frame's
 * checksum and is removed. Always uses the extended length: chunks can have 2000 bytes, and short commands only return
 * up to 256.
 */
export function toApdu(command: string, data: string): Uint8Array {
  const head = hexToBytes(command.slice(HEAD.start, HEAD.end));
  const payload = hexToBytes(data).subarray(0, -1);
  const { length } = payload;
  const anyLength = Uint8Array.of(0, 0);
  if (!length) return concatBytes(head, Uint8Array.of(0), anyLength);
  return concatBytes(head, Uint8Array.of(0, length >> 8, length & 0xff), payload, anyLength);
}

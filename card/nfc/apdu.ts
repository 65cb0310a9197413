import { concatBytes, hexToBytes } from '@noble/hashes/utils.js';

/** Where CLA stands in the SDK's command frame, behind its two bytes of its own. */
const HEAD = { start: 2 * 2, end: 6 * 2 };

/**
 * The command APDU (ISO 7816-4) of a command frame and its data, whose last byte is a checksum that only the frame needs.
 * Always of extended length: a part of a long argument has some 2000 bytes, and a short command gets 256 back at most.
 */
export function toApdu(command: string, data: string): Uint8Array {
  const head = hexToBytes(command.slice(HEAD.start, HEAD.end));
  const payload = hexToBytes(data).subarray(0, -1);
  const { length } = payload;
  const anyLength = Uint8Array.of(0, 0);
  if (!length) return concatBytes(head, Uint8Array.of(0), anyLength);
  return concatBytes(head, Uint8Array.of(0, length >> 8, length & 0xff), payload, anyLength);
}

/*
 * Converts between the forms in which Tron data is stored and sent: addresses in base58check or
 * hex, raw data and its transaction ID, and signed transactions as protocol buffers. Encoding and
 * decoding of signed transactions mirror each other, with a varint length before each field's
 * content. Hex strings go in and out, and empty input gives an empty string in the address and
 * encoding functions.
 */
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';
import { base58check } from 'coin-packages/tron/address';

/** Reads a protocol-buffers varint. Returns the value and the next position. */
function readVarint(bytes: Uint8Array, start: number): [value: number, next: number] {
  let value = 0;
  // Multiplies instead of shifting, because bit shifts in JavaScript are cut to 32 bits. The bytes
  // ac 02 give 44 + 2 × 128 = 300.
  for (let at = start, scale = 1; at < bytes.length; at += 1, scale *= 128) {
    const byte = bytes[at] ?? 0;
    value += (byte & 0x7f) * scale;
    if (byte < 0x80) return [value, at + 1];
  }
  throw new Error('TronUtils: the transaction ends within a number');
}

/** Serializes a signed transaction: raw data and signature (protocol buffers, fields 1 and 2). */
export const TronUtils = {
  // Expects a positive whole number and writes the lowest seven bits first, with the top bit set
  // while more follow: 300 becomes ac02.
  toVarint(value: number): string {
    let hex = '';
    for (let rest = value; rest > 0; rest = Math.floor(rest / 128)) {
      const byte = (rest % 128) + (rest >= 128 ? 128 : 0);
      hex += byte.toString(16).padStart(2, '0');
    }
    return hex;
  },

  encodeToProtobufSignedTxHex(rawDataHex?: string, signature?: string): string {
    if (!rawDataHex || !signature) return '';
    // The key is the field number times 8, plus 2 for content with a length: 0a is field 1 and 12
    // is field 2. Two hex digits make a byte, hence the half.
    const field = (key: string, hex: string) => key + TronUtils.toVarint(hex.length / 2) + hex.toLowerCase();
    return field('0a', rawDataHex) + field('12', signature);
  },

  decodeProtobufSignedTxHex(signedTxHex: string): { rawDataHex: string; signature: string } {
    const bytes = hexToBytes(signedTxHex);
    const found = { rawDataHex: '', signature: '' };
    for (let at = 0; at < bytes.length; ) {
      const [key, lengthAt] = readVarint(bytes, at);
      const [length, start] = readVarint(bytes, lengthAt);
      const content = bytesToHex(bytes.subarray(start, start + length));
      // Shifting by 3 removes the wire type. Other fields are skipped by their length, and if a
      // field is repeated, the last one counts.
      if (key >> 3 === 1) found.rawDataHex = content;
      if (key >> 3 === 2) found.signature = content;
      at = start + length;
    }
    return found;
  },

  // The ID covers the raw data without the signature, so it is known before signing.
  decodeTxIdFromRawDataHex: (rawDataHex: string): string => bytesToHex(sha256(hexToBytes(rawDataHex))),

  fromHexAddress: (hex: string): string => (hex ? base58check.encode(hexToBytes(hex)) : ''),

  /** The network's byte and the account, in hex. */
  toHexAddress: (address: string): string => (address ? bytesToHex(base58check.decode(address)) : ''),
};

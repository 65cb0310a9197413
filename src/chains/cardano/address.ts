/*
 * Tells whether a text is a Cardano address: a bech32 one for mainnet, or a legacy base58 one
 * whose checksum matches. Malformed input gives false and never throws.
 */
import { base58, bech32 } from '@scure/base';

function crc32(bytes: Uint8Array): number {
  let crc = -1;
  for (const byte of bytes) {
    crc ^= byte;
    for (let bit = 0; bit < 8; bit += 1) crc = crc & 1 ? (crc >>> 1) ^ 0xedb88320 : crc >>> 1;
  }
  // XOR gives a signed number. The shift makes it unsigned like the result of getUint32, or
  // checksums from 0x80000000 up would never match.
  return (crc ^ -1) >>> 0;
}

/** Mainnet addresses with or without a stake part (CIP-19). */
function isShelleyAddress(address: string): boolean {
  // The library's default limit of 90 characters is too short: an address with a stake part has
  // 103.
  const decoded = bech32.decodeUnsafe(address, 200);
  const bytes = decoded?.prefix === 'addr' && bech32.fromWordsUnsafe(decoded.words);
  if (!bytes) return false;
  const [header = 0] = bytes;
  // The upper four bits are the address type, the lower four the network. Types 0 to 3 hold two
  // 28-byte hashes after the header, 57 bytes in all; types 4 to 7 need at least the header and
  // one hash, 29 bytes.
  const hasStakePart = header >> 4 < 4;
  return (header & 15) === 1 && header >> 4 < 8 && (hasStakePart ? bytes.length === 57 : bytes.length >= 29);
}

/** The legacy format: CBOR of the content and its checksum, [24(bytes), crc]. */
function isByronAddress(address: string): boolean {
  try {
    const bytes = base58.decode(address);
    const [array, tag, tagNumber, text, length = 0] = bytes;
    const content = bytes.subarray(5, 5 + length);
    const checksum = bytes.subarray(5 + length);
    const isFramed = array === 0x82 && tag === 0xd8 && tagNumber === 0x18 && text === 0x58;
    if (!isFramed || checksum.length !== 5 || checksum[0] !== 0x1a) return false;
    // slice copies the four bytes to a buffer of their own. With subarray, buffer would be that of
    // the whole address, and offset 0 its start.
    return new DataView(checksum.slice(1).buffer).getUint32(0) === crc32(content);
  } catch {
    return false;
  }
}

export const isCardanoAddress = (address: string): boolean =>
  isShelleyAddress(address) || isByronAddress(address);

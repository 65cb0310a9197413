import { concatBytes, hexToBytes } from '@noble/hashes/utils.js';
import { base32 } from '@scure/base';
import { crc16 } from '@/utils/crc16';

/** The version byte of accounts, by which their addresses begin with "G" (SEP-23). */
const ACCOUNT = 6 << 3;

/** Version, key (32 bytes) and a little-endian checksum (SEP-23). */
export function encodeAccountId(publicKey: string): string {
  const bytes = concatBytes(Uint8Array.of(ACCOUNT), hexToBytes(publicKey));
  const checksum = crc16(bytes);
  return base32.encode(concatBytes(bytes, Uint8Array.of(checksum & 255, checksum >> 8))).replace(/=+$/, '');
}

/** The public key in an address. */
export function decodeAccountId(address: string): Uint8Array {
  const bytes = base32.decode(address);
  const [low = 0, high = 0] = bytes.subarray(33);
  if (bytes.length !== 35 || bytes[0] !== ACCOUNT || crc16(bytes.subarray(0, 33)) !== (high << 8) + low)
    throw new Error(`No address of Stellar: ${address}`);
  return bytes.subarray(1, 33);
}

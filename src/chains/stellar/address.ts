import { base32 } from '@scure/base';
import { crc16 } from './crc16';

/** Writes itself as "G". */
const ACCOUNT = 6 << 3;

/** Version, key (32 bytes) and a checksum whose low byte comes first (SEP-23). */
export function isStellarAddress(address: string): boolean {
  try {
    const bytes = base32.decode(address);
    const [low = 0, high = 0] = bytes.subarray(33);
    return bytes.length === 35 && bytes[0] === ACCOUNT && crc16(bytes.subarray(0, 33)) === (high << 8) + low;
  } catch {
    return false;
  }
}

import { base64, base64url } from '@scure/base';
import { crc16 } from '@/utils/crc16';

/** Bounceable, and not. Those of test networks have one more bit. */
const TAGS = [0x11, 0x51];

const RAW = /^(0|-1):[\da-f]{64}$/i;

/** Tag, workchain, account (32 bytes), checksum; in either alphabet of base 64. Or the raw form. */
export function isTonAddress(address: string): boolean {
  if (RAW.test(address)) return true;
  try {
    const bytes = (/[-_]/.test(address) ? base64url : base64).decode(address);
    const [high = 0, low = 0] = bytes.subarray(34);
    return (
      bytes.length === 36 &&
      TAGS.includes(bytes[0] ?? 0) &&
      crc16(bytes.subarray(0, 34)) === (high << 8) + low
    );
  } catch {
    return false;
  }
}

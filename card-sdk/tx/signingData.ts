import { hexToBytes } from '../utils/hex';
import { type RlpItem, rlpToHex } from './rlp';

const ZERO_BYTE = new Uint8Array(1);

/** One signing request as a record of the older card protocol. */
export function prepareSEData(keyId: string, payload: RlpItem, readType: string): string {
  return rlpToHex([ZERO_BYTE, ZERO_BYTE, hexToBytes(readType), hexToBytes(keyId), payload]);
}

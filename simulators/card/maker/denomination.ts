/**
 * Coins of the Terra chains as cards know them: the name (8 bytes, ASCII), and the chain's denomination as a field of
 * protocol buffers (8), both filled up in front. The maker signs that.
 */
import { bytesToHex, concatBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { isSignedByMaker, SIGNATURE_BYTES, signAsMaker } from './signature';

const WIDTH = 8;

const inFront = (bytes: Uint8Array): Uint8Array => {
  const field = new Uint8Array(WIDTH);
  field.set(bytes, WIDTH - bytes.length);
  return field;
};

export function signDenomination(name: string, unit: string) {
  const protoUnit = Uint8Array.of(10, unit.length, ...utf8ToBytes(unit));
  const record = concatBytes(inFront(utf8ToBytes(name)), inFront(protoUnit));
  return {
    name,
    unit,
    protoUnit: bytesToHex(protoUnit),
    signature: bytesToHex(concatBytes(record, signAsMaker(record))),
  };
}

/** The three fields of a denomination, 88 bytes. */
export function readDenomination(data: Uint8Array): { name: string; unit: string } {
  const record = data.subarray(0, 2 * WIDTH);
  if (data.length !== 2 * WIDTH + SIGNATURE_BYTES || !isSignedByMaker(record, data.subarray(2 * WIDTH)))
    throw new Error('No coin of the maker');
  const text = (field: Uint8Array) => new TextDecoder().decode(field).replace(/^\0+/, '');
  return { name: text(record.subarray(0, WIDTH)), unit: text(record.subarray(WIDTH)).slice(2) };
}

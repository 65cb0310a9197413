/*
 * Takes a signed operation apart and pairs what its bytes say with what the raw data asked for.
 * The reader only moves forward, so the fields must be taken in the order in which Tezos writes
 * them. The bytes left at the end are compared with the content that `CONTENTS` builds for the
 * data type.
 */
import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';
import { addressStrToHex } from 'coin-packages/tezos/names';
import { ByteReader } from '@/utils/byteReader';
import type { ReadBack } from '../wallet/readBack';
import { burnOf, toMutez, toXtz } from './tezosFee';
import { XtzDataType, type XtzRawData } from './xtzRawData';

const SIGNATURE_BYTES = 64;
const [REVEAL, TRANSACTION, DELEGATION] = ['6b', '6c', '6e'];
const NONE = '00';
const SOME = 'ff';

/** The fields of each kind of operation, after the common ones. */
const CONTENTS: Record<
  XtzDataType,
  (rawData: XtzRawData, rest: ByteReader) => [kind: string, content: string]
> = {
  [XtzDataType.transfer]: ({ toAddress }) => [TRANSACTION, addressStrToHex(toAddress) + NONE],
  // The network verifies that the key belongs to the signer.
  [XtzDataType.reveal]: (_, rest) => [REVEAL, bytesToHex(rest.rest())],
  // A delegate takes 21 bytes, an address 22, so the first byte (two hex digits) is dropped. The
  // sender is compared in the same way.
  [XtzDataType.delegate]: ({ toAddress }) => [DELEGATION, SOME + addressStrToHex(toAddress).slice(2)],
  [XtzDataType.undelegate]: () => [DELEGATION, NONE],
};

export function readBack(rawData: XtzRawData, signed: string): ReadBack {
  const { dataType, fromAddress, amount } = rawData;
  const forged = hexToBytes(signed).slice(0, -SIGNATURE_BYTES);
  const bytes = new ByteReader(forged);
  bytes.take(32);
  const kind = bytes.hex(1);
  const sender = bytes.hex(21);
  // The two skipped numbers are the counter and the gas limit. They still have to be read to get
  // to the storage limit.
  const [fee, , , storage] = [bytes.grouped(), bytes.grouped(), bytes.grouped(), bytes.grouped()];
  // Only a transaction has an amount here. Reading one from another kind would swallow the start
  // of its content.
  const moved = kind === TRANSACTION ? bytes.grouped() : 0n;
  const content = bytes.rest();
  const expected = CONTENTS[dataType as XtzDataType](rawData, new ByteReader(content));
  // With a signed fee of 1420 mutez and a storage limit of 257, this gives 1420 + 257 × 250 =
  // 65670 mutez, or 0.06567 XTZ.
  return {
    fee: toXtz(String(fee + burnOf(storage))),
    said: {
      sender: [sender, addressStrToHex(fromAddress).slice(2)],
      content: [kind + bytesToHex(content), expected.join('')],
      amount: [String(moved), kind === TRANSACTION ? toMutez(amount) : '0'],
    },
  };
}

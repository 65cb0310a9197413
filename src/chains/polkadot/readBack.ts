import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';
import { decodeAddress } from 'coin-packages/polkadot/address';
import { getMethodString } from 'coin-packages/polkadot/transaction';
import { ByteReader } from '@/utils/byteReader';
import type { ReadBack } from '../wallet/readBack';
import { mapSdkTransaction, PolkadotFamilyUtils, type PolkadotRawData } from './polkadotRawData';

/** Reads a SCALE compact integer. The lowest two bits give its length. */
function readCompact(bytes: ByteReader): bigint {
  const [first = 0] = bytes.take(1);
  const mode = first & 3;
  const more = mode === 3 ? (first >> 2) + 4 : 2 ** mode - 1;
  const rest = more ? bytes.little(more) : 0n;
  return mode === 3 ? rest : (rest << 6n) | BigInt(first >> 2);
}

/** Version 4, signed by an ECDSA key. */
const HEAD = '84';
const ECDSA = '02';

/** Only the tip is part of the signed bytes; the network calculates the fee. */
export function readBack(rawData: PolkadotRawData, signed: string): ReadBack {
  const { coinType, fromAddress, fee } = rawData;
  const bytes = new ByteReader(hexToBytes(signed.replace(/^0x/, '')));
  const length = readCompact(bytes);
  const content = new ByteReader(bytes.rest());
  const head = content.hex(1);
  const sender = content.hex(33);
  const kind = content.hex(1);
  content.take(65);
  // An era of one byte would mean an immortal transaction.
  const era = content.hex(2);
  readCompact(content);
  const tip = readCompact(content);
  const extensions = content.hex(2);
  const call = mapSdkTransaction(rawData);
  return {
    fee: new PolkadotFamilyUtils(coinType).unitToAmount(String(tip)),
    said: {
      head: [head + kind + extensions, `${HEAD + ECDSA}0000`],
      length: [length > 0n && !era.startsWith('00'), true],
      sender: [sender, `00${decodeAddress(fromAddress).accountId}`],
      call: [bytesToHex(content.rest()), getMethodString(call.call, call.transaction)],
      tip: [String(tip), String(fee?.tips)],
    },
  };
}

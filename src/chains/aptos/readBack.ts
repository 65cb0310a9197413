/*
 * Takes a signed Aptos transfer apart and puts its contents beside what was confirmed. The reader
 * moves forward with each read, so the order of the statements is the order of the fields in the
 * transaction and can't be changed. In each pair the signed value comes first.
 */
import { hexToBytes } from '@noble/hashes/utils.js';
import { moveDecimal } from '@/coins/units';
import { ByteReader } from '@/utils/byteReader';
import type { ReadBack } from '../wallet/readBack';
import { type AptosRawData, DECIMALS } from './aptosRawData';

/** System accounts have a short form. */
const plain = (address: string) => address.replace(/^0x/i, '').toLowerCase().padStart(64, '0');

/** BCS: numbers are little-endian, and variable-length data have their length in front. */
export function readBack({ fromAddress, toAddress, amount }: AptosRawData, signed: string): ReadBack {
  const bytes = new ByteReader(hexToBytes(signed));
  const text = () => new TextDecoder().decode(bytes.withLength());
  const sender = bytes.hex(32);
  // Steps over the sequence number.
  bytes.take(8);
  const call = [bytes.hex(1), bytes.hex(32), text(), text(), bytes.hex(2)].join();
  // Each argument is wrapped in bytes with a length of their own, hence the second reader.
  const recipient = new ByteReader(bytes.withLength()).hex(32);
  const octas = new ByteReader(bytes.withLength()).little(8);
  const [gasLimit, gasPrice] = [bytes.little(8), bytes.little(8)];
  // The most that can be charged: 1000 gas units at a price of 100 are 100000 octas, or 0.001 APT.
  return {
    fee: moveDecimal(String(gasLimit * gasPrice), -DECIMALS),
    said: {
      // A function without types, and with two arguments.
      call: [call, ['02', plain('1'), 'aptos_account', 'transfer', '0002'].join()],
      sender: [sender, plain(fromAddress)],
      recipient: [recipient, plain(toAddress)],
      amount: [moveDecimal(String(octas), -DECIMALS), moveDecimal(amount, 0)],
    },
  };
}

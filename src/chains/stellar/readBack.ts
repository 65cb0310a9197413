/*
 * Decodes the signed base64 envelope field by field and pairs each value with the one that the
 * confirmed raw data calls for, so that the two can be compared. Each read starts where the last
 * one ended, so the order of the reads must match the order of the fields; the amount comes last,
 * while the result is being built.
 */
import { bytesToHex } from '@noble/hashes/utils.js';
import { base64 } from '@scure/base';
import { decodeAccountId } from 'coin-packages/stellar/address';
import { ByteReader } from '@/utils/byteReader';
import type { ReadBack } from '../wallet/readBack';
import { MemoType } from './memo';
import type { StellarRawData } from './stellarRawData';
import { buildMemo, lumenToStroop, stroopToLumen } from './stellarTransaction';

const [TRANSACTION, CREATE_ACCOUNT, PAYMENT] = [2n, 0n, 1n];

/** XDR (stellar-transaction.x): numbers have 4 or 8 bytes, and texts are padded to multiples of 4. */
export function readBack(rawData: StellarRawData, envelope: string): ReadBack {
  const { fromAddress, toAddress, amount } = rawData;
  const bytes = new ByteReader(base64.decode(envelope));
  const number = () => bytes.big(4);
  // Another key type gives a text that can equal no key in hex, so the comparison fails.
  const account = () => (number() === 0n ? bytes.hex(32) : 'another kind');
  const kind = number();
  const sender = account();
  const stroops = number();
  // Skips the sequence number, which may have been updated after the user confirmed.
  bytes.take(8);
  // Time bounds, where present, are two numbers of 8 bytes.
  if (number()) bytes.take(16);
  const memo = number() ? readText(bytes) : undefined;
  const [count, ownSource, operation] = [number(), number(), number()];
  const recipient = account();
  // Only a payment names an asset; creating an account always uses the network's own coin.
  const asset = operation === PAYMENT ? number() : 0n;
  const { type, value } = buildMemo(rawData);
  return {
    fee: stroopToLumen(String(stroops)),
    said: {
      call: [
        [kind, count, ownSource, operation === PAYMENT || operation === CREATE_ACCOUNT, asset].join(),
        [TRANSACTION, 1, 0, true, 0].join(),
      ],
      sender: [sender, bytesToHex(decodeAccountId(fromAddress))],
      recipient: [recipient, bytesToHex(decodeAccountId(toAddress))],
      amount: [String(bytes.big(8)), lumenToStroop(amount)],
      memo: [memo, type === MemoType.None ? undefined : value],
    },
  };
}

function readText(bytes: ByteReader): string {
  const length = Number(bytes.big(4));
  const text = bytes.text(length);
  // A text of 4 bytes has no padding, one of 5 bytes has 3.
  bytes.take((4 - (length % 4)) % 4);
  return text;
}

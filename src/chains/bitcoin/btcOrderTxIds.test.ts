/*
 * Checks that the stored list of order payments stays short, tidy and readable, and that such
 * payments signal no replacement. The first test expects exactly one stored entry, so it needs an
 * empty list at its start.
 */
import { expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { getMmkv } from '@/platform/keyValueStore';
import { TxOrigin } from '../wallet/rawData';
import { BtcOrderTxIdStorage } from './btcOrderTxIds';
import { getBtcSequence } from './btcRawData';

const { markOrderTx, isOrderTx } = BtcOrderTxIdStorage;
const KEY = 'btc.orderTxIds';

test('the last fifty transaction IDs are kept, whatever their case', () => {
  markOrderTx(' AB ');
  markOrderTx('ab');
  expect(getMmkv().getString(KEY)).toBe('["ab"]');
  // These make 51 entries with 'ab', and the list keeps the last 50: 'ab' drops out, id0 just
  // stays.
  for (let number = 0; number < 50; number += 1) markOrderTx(`id${number}`);
  expect([isOrderTx('ab'), isOrderTx('ID0 '), isOrderTx('id49')]).toEqual([false, true, true]);
});

test.each([
  ['{"x":1}', false],
  ['[1,"x"]', true],
  ['no JSON', false],
])('reading the stored list %s skips what is invalid', (stored, isKnown) => {
  getMmkv().set(KEY, stored);
  expect(isOrderTx('x')).toBe(isKnown);
});

test.each([
  [CoinType.BTC, TxOrigin.Order, false],
  [CoinType.BTC_OMNI, TxOrigin.Order, false],
  [CoinType.BTC, undefined, true],
])('%s, sent by %s: can be replaced by a higher fee: %s', (coinType, txOrigin, isReplaceable) => {
  const rawData = { coinType, txOrigin } as Parameters<typeof getBtcSequence>[0];
  // BIP 125 takes a sequence below 0xfffffffe as consent to a replacement: 0xfffffffd gives it,
  // 0xffffffff doesn't.
  expect(getBtcSequence(rawData) < 0xfffffffe).toBe(isReplaceable);
});

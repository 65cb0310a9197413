import { expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { getMmkv } from '@/platform/keyValueStore';
import { TxOrigin } from '../wallet/rawData';
import { BtcOrderTxIdStorage } from './btcOrderTxIds';
import { getBtcSequence } from './btcRawData';

const { markOrderTx, isOrderTx } = BtcOrderTxIdStorage;
const KEY = 'btc.orderTxIds';

test('the last fifty are known, however they are written', () => {
  markOrderTx(' AB ');
  markOrderTx('ab');
  expect(getMmkv().getString(KEY)).toBe('["ab"]');
  for (let number = 0; number < 50; number += 1) markOrderTx(`id${number}`);
  expect([isOrderTx('ab'), isOrderTx('ID0 '), isOrderTx('id49')]).toEqual([false, true, true]);
});

test.each([
  ['{"x":1}', false],
  ['[1,"x"]', true],
  ['no JSON', false],
])('of a stored %s it takes what it can', (stored, isKnown) => {
  getMmkv().set(KEY, stored);
  expect(isOrderTx('x')).toBe(isKnown);
});

test.each([
  [CoinType.BTC, TxOrigin.Order, false],
  [CoinType.BTC_OMNI, TxOrigin.Order, false],
  [CoinType.BTC, undefined, true],
])('%s, sent by %s: a higher fee may replace it: %s', (coinType, txOrigin, isReplaceable) => {
  const rawData = { coinType, txOrigin } as Parameters<typeof getBtcSequence>[0];
  expect(getBtcSequence(rawData) < 0xfffffffe).toBe(isReplaceable);
});

import { expect, test } from 'vitest';
import { getMmkv } from '@/platform/keyValueStore';
import { BtcOrderTxIdStorage } from './btcOrderTxIds';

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

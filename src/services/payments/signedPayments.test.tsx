import { expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { CHANGES, type PaymentNews, type PaymentState, signedPayments } from './signedPayments';

const sender = { mainCoinType: CoinType.ETH, fromAddress: '0xAa' };

test('a payment interrupted by the end of the application has an unknown result at the next start', async () => {
  signedPayments.add({ ...sender, txId: '0x1', recipient: '0xbb', sequence: 7 });
  expect(signedPayments.findUnclear(sender)).toEqual([]);
  expect(signedPayments.chooseSequence(sender, 7)).toBe(8);
  // An odd entry beside it costs itself alone.
  localStorage['sync:paymentsSigned'] = localStorage['sync:paymentsSigned'].replace('[', '[null,{},');

  vi.resetModules();
  const next = (await import('./signedPayments')).signedPayments;
  expect(next.findUnclear({ ...sender, fromAddress: '0xaA' })).toMatchObject([{ txId: '0x1' }]);
  // The network may count it already, or not: the next payment takes its place.
  expect([7, 8].map(count => next.chooseSequence(sender, count, 7))).toEqual([7, 7]);
});

test('a payment whose result wasn’t shown before the application ended is shown at the next start', async () => {
  signedPayments.add({ ...sender, txId: '0x2', recipient: '0xbb', sequence: 8 });
  signedPayments.note('0x2', 'sent');
  expect(signedPayments.findUntold(sender)).toEqual([]);

  vi.resetModules();
  const next = (await import('./signedPayments')).signedPayments;
  expect(next.findUntold(sender)).toMatchObject([{ txId: '0x2', state: 'untold' }]);
  next.note('0x2', 'told');
  expect(next.findUntold(sender)).toEqual([]);
});

test('a lost payment whose place another one is about to take doesn’t wait for the next one', () => {
  signedPayments.eraseAll();
  for (const txId of ['0x3', '0x4']) signedPayments.add({ ...sender, txId, recipient: txId, sequence: 9 });
  signedPayments.leaveToNext('0x3');
  const [lost] = signedPayments.findUnclear(sender);
  expect(signedPayments.chooseSequence(sender, 9)).toBe(10);
  expect(lost && signedPayments.tell(lost, 'replaced').fate).toBe('beside');
  signedPayments.eraseAll();
});

test('a payment that took the place of several, one after the other, is the end of each', () => {
  const add = (txId: string) => signedPayments.add({ ...sender, txId, recipient: txId, sequence: 9 });
  for (const txId of ['0x3', '0x4', '0x5']) {
    add(txId);
    signedPayments.note('0x4', 'sent');
  }
  expect(['0x3', '0x4', '0x5'].map(signedPayments.isReplaced)).toEqual([true, false, true]);
});

const STATES = Object.keys(CHANGES) as PaymentState[];
const after = (state: PaymentState, ...news: PaymentNews[]): PaymentState =>
  news.reduce((now, next) => CHANGES[now][next] ?? now, state);

test.each(STATES)(
  '%s: no event makes a payment that may have been sent refused, or a sent one unclear',
  state => {
    expect(['untold', 'told']).toContain(after(state, 'sent'));
    // Only the first and only broadcast proves with "nonce too low" that the payment isn't out.
    expect(after(state, 'signedAgain', 'noAnswer', 'placeTaken')).not.toBe('late');
    expect(after(state, 'sent', 'noAnswer', 'placeTaken', 'toldBeside')).toBe(after(state, 'sent'));
  },
);

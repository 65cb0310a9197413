/*
 * Plays two runs of the application: one records a payment, then a fresh import of the module
 * reads it back from the stored list.
 */
import { expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { signedPayments } from './signedPayments';

const sender = { mainCoinType: CoinType.ETH, fromAddress: '0xAa' };

test('a payment that was under way when the application ended is unclear at its next start', async () => {
  signedPayments.add({ ...sender, txId: '0x1', recipient: '0xbb', sequence: 7 });
  expect(signedPayments.findUnclear(sender)).toEqual([]);
  // Nonce 7 belongs to a payment still in hand, so it is skipped.
  expect(signedPayments.chooseSequence(sender, 7)).toBe(8);

  // The new module starts with an empty `inHand`, so the stored payment no longer counts as
  // waiting.
  vi.resetModules();
  const next = (await import('./signedPayments')).signedPayments;
  // The address differs only in case, which must not hide the payment.
  expect(next.findUnclear({ ...sender, fromAddress: '0xaA' })).toMatchObject([{ txId: '0x1' }]);
  // The network may count it already, or not: the next payment takes its place.
  expect([7, 8].map(count => next.chooseSequence(sender, count, 7))).toEqual([7, 7]);
});

test('a payment that was sent, but not shown as sent when the application ended, is told at its next start', async () => {
  signedPayments.add({ ...sender, txId: '0x2', recipient: '0xbb', sequence: 8 });
  signedPayments.markSent('0x2');
  signedPayments.markUntold('0x2');
  // `markUntold` puts the id back in hand, which hides it during this run.
  expect(signedPayments.findUntold(sender)).toEqual([]);

  vi.resetModules();
  const next = (await import('./signedPayments')).signedPayments;
  expect(next.findUntold(sender)).toMatchObject([{ txId: '0x2', sentAt: expect.any(Number) }]);
  next.markTold('0x2');
  expect(next.findUntold(sender)).toEqual([]);
});

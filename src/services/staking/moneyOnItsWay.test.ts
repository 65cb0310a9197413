/*
 * Gives settle open deposits or withdrawals, lets the stake grow while the balance stays the same,
 * and checks which notes count as listed.
 */
import { expect, test } from 'vitest';
import { type Payout, type SentPayment, settle } from './moneyOnItsWay';

const deposit = (txId: string, amount: string): SentPayment => ({
  txId,
  at: 0,
  taken: amount,
  kept: amount,
  isSent: true,
});
const withdrawal = (txId: string, amount: string): Payout => ({ txId, at: 0, amount });

// Of two deposits of 5, either explains a growth of 5 exactly, and the first one found is kept. In
// the last row, 0.4 is nearer to no deposit than to one of 100.
test.each([
  ['the larger of two deposits', [deposit('small', '100'), deposit('large', '1000')], [], 1000, 0, ['large']],
  ['both', [deposit('small', '100'), deposit('large', '1000')], [], 1100, 0, ['small', 'large']],
  ['one of two alike', [deposit('first', '5'), deposit('second', '5')], [], 5, 0, ['first']],
  ['a withdrawal, of which a part was earned', [], [withdrawal('out', '112')], 12, 112, ['out']],
  ['a withdrawal of nothing but what was earned', [], [withdrawal('out', '12')], 12, 12, ['out']],
  ['nothing yet', [deposit('in', '100')], [withdrawal('out', '12')], 0.4, 0, []],
])('each growth of the list serves one note: %s', (_, payments, payouts, staked, leaving, listed) => {
  const before = { balance: 5000, staked: 500, leaving: 0 };
  // The rows hold growth, not totals: 12 makes a stake of 512.
  const now = { balance: 5000, staked: 500 + staked, leaving };
  expect(settle({ before, askedAt: 1, payments, payouts }, now, 1).listed).toEqual(listed);
});

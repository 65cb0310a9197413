/*
 * Pins the limit of two visible empty addresses: a count below two allows another one, while an
 * address that holds something can be unhidden whatever the count is.
 */
import { expect, test } from 'vitest';
import { canAddMoreZeroBalanceAddresses, canUnhideWithinZeroBalanceLimit } from './zeroBalanceLimit';

const addresses = (...balances: string[]) => balances.map(balance => ({ balance, hidden: false }));

test.each([
  [['0', '0.00'], false],
  [['', 'no number'], false],
  [['0', '0.000000000000000001'], true],
  [['0'], true],
])('with %j visible, another empty address can be added: %s', (balances, expected) => {
  expect(canAddMoreZeroBalanceAddresses(addresses(...balances))).toBe(expected);
  expect(canUnhideWithinZeroBalanceLimit(addresses(...balances), { balance: '0' })).toBe(expected);
  expect(canUnhideWithinZeroBalanceLimit(addresses(...balances), { balance: '0.1' })).toBe(true);
});

test('hidden addresses don’t count towards the limit', () => {
  // Counting the hidden one would give 2, which isn't below 2, and the result would be false.
  expect(canAddMoreZeroBalanceAddresses([...addresses('0'), { balance: '0', hidden: true }])).toBe(true);
});

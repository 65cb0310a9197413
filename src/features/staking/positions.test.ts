/*
 * Covers how positions are summed, sorted and dated, with small objects that have just the fields
 * each helper reads.
 */
import { expect, test } from 'vitest';
import { DAY, HOUR, MINUTE, SECOND } from '@/utils/time';
import { daysUntil, joinByAddress, sortByValidator } from './positions';

// The addresses keep the order in which they first appear, and 5 + 0.1 is exactly 5.1, as decimals
// are used.
test('amounts that can be withdrawn at once are one sum per address', () => {
  const free = [
    { address: 'one', amount: '5' },
    { address: 'two', amount: '1' },
    { address: 'one', amount: '0.1' },
  ];
  expect(joinByAddress(free)).toEqual([
    { address: 'one', amount: '5.1' },
    { address: 'two', amount: '1' },
  ]);
});

test('stakes with a validator no longer offered come last, and those without one first', () => {
  const offered = [{ address: ['a', 'b'] }];
  const row = (validatorName: string, validatorAddress: string) => ({ validatorName, validatorAddress });
  const rows = [row('', 'elsewhere'), row('beta', 'b'), row('Alpha', 'a'), row('', ''), row('alpha', 'a')];
  const namesOf = (validators: typeof offered) =>
    sortByValidator(rows, validators).map(one => one.validatorName || one.validatorAddress);
  // `Alpha` and `alpha` are equal in upper case, so they keep their order from `rows`.
  expect(namesOf(offered)).toEqual(['', 'Alpha', 'alpha', 'beta', 'elsewhere']);
  // Without an offer, no validator counts as unlisted.
  expect(namesOf([])).toEqual(['elsewhere', '', 'Alpha', 'alpha', 'beta']);
});

// An hour is taken off before rounding up: 7 days and 2 hours become 7 days and 1 hour, thus 8. A
// single minute would round to 0, but the least is 1 until the time has passed.
test.each([
  [8 * DAY + MINUTE, 8],
  [7 * DAY + 2 * HOUR, 8],
  [MINUTE, 1],
  [0, 0],
  [-DAY, 0],
])('what is back in %i ms is back in %i days', (left, days) => {
  const now = 1_800_000_000 * SECOND;
  expect(daysUntil((now + left) / SECOND, now)).toBe(days);
});

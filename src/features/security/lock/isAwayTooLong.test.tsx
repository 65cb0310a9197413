/*
 * Checks the limits of the time away: exactly 120,000 ms locks, 119,999 doesn't, and -1 does.
 */
import { expect, test } from 'vitest';
import { isAwayTooLong } from './useDispatchScreenLockEffect';

test.each([
  ['two minutes', 120_000, true],
  ['a millisecond less', 119_999, false],
  ['less than nothing: the clock was set back', -1, true],
])('away for %s', (_, away, locks) => {
  expect(isAwayTooLong(1_000_000, 1_000_000 + away)).toBe(locks);
});

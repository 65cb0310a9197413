/*
 * Fixes the clock with fake timers and then asks the campaign functions about that moment, so that
 * the results don't depend on the day of the run.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { isCampaignOnGoing, isFeaturesOnPromotionBanner } from './campaign';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test.each([
  [999, false],
  [1000, false],
  [1001, true],
  [1999, true],
  [2000, false],
])('a campaign from 1000 to 2000 at %d: %s', (now, runs) => {
  vi.setSystemTime(now);
  expect(isCampaignOnGoing({ startTimeMillis: 1000, endTimeMillis: 2000 })).toBe(runs);
});

// The first time is one second before the banner's window opens, so only the flag makes it true.
// After the end, not even the flag helps.
test.each([
  ['2023-11-22T23:59:59+08:00', true, false],
  ['2023-12-01T00:00:00+08:00', true, true],
  ['2024-01-01T00:00:00+08:00', false, false],
])('features on the promotion banner at %s: %s with the flag, %s without', (now, withFlag, without) => {
  vi.setSystemTime(new Date(now));
  expect(isFeaturesOnPromotionBanner(true)).toBe(withFlag);
  expect(isFeaturesOnPromotionBanner(false)).toBe(without);
});

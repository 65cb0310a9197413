/*
 * Checks the arithmetic of the bar layout and the split of the total, without rendering anything.
 */
import { expect, test } from 'vitest';
import { barHeight, barIndexAt, barMarginFor, visibleValues } from './barLayout';
import { UiAssetDistributionMapper } from './distribution';

/**
 * Each value equals its index, so a last value of `count - 1` proves that the newest ones were
 * kept.
 */
const values = (count: number) => Array.from({ length: count }, (_, index) => index);

// For 48 bars, (342 - 48 * 2.5) / 96 gives 2.3125. Ten bars would get 15.85 and are held at 13,
// while in a width of 200 only 44 of 60 fit.
test.each([
  [342, 48, 48, 2.3125],
  [342, 60, 60, 1.6],
  [342, 10, 10, 13],
  [200, 60, 44, 1],
])('a chart %d wide with %d values: %d bars, each with a margin of %d', (width, count, shown, margin) => {
  const visible = visibleValues(values(count), width);
  expect(visible).toHaveLength(shown);
  expect(visible.at(-1)).toBe(count - 1);
  expect(barMarginFor(shown, width)).toBeCloseTo(Math.max(1, margin), 1);
});

test('a finger selects the bar below it, and the last one beyond the ends', () => {
  // At 100, (342 - 100) / 28.5 is 8.49, so eight whole bars lie to the right and the index is 1.
  const at = (x: number) => barIndexAt(x, 10, 13, 342);
  // Ten bars, 28.5 wide each, aligned to the right.
  expect([at(0), at(57), at(60), at(100), at(341), at(400)]).toEqual([0, 0, 0, 1, 9, 9]);
});

test('bars are between a fifth and the full height of the chart', () => {
  expect([barHeight(5, 5, 9, 100), barHeight(9, 5, 9, 100)]).toEqual([20, 100]);
  expect(barHeight(5, 5, 5, 100)).toBeLessThan(100);
});

test.each([
  ['1', '2', '33%', '67%'],
  ['0', '0', '50%', '50%'],
  ['-5', '2', '0%', '100%'],
])('a balance of %s and a stake of %s are shown as %s and %s', (spotBalance, stakedAmount, spot, staked) => {
  expect(UiAssetDistributionMapper.toDisplay({ spotBalance, stakedAmount }, '$')).toMatchObject({
    spotPercentText: spot,
    stakedPercentText: staked,
  });
});

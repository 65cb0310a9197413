import { expect, test } from 'vitest';
import { barHeight, barIndexAt, barMarginFor, visibleValues } from './barLayout';
import { UiAssetDistributionMapper } from './distribution';

const values = (count: number) => Array.from({ length: count }, (_, index) => index);

test.each([
  [342, 48, 48, 2.3125],
  [342, 60, 60, 1.6],
  [342, 10, 10, 13],
  [200, 60, 44, 1],
])('a chart of %d has room for %d values: %d, each with a margin of %d', (width, count, shown, margin) => {
  const visible = visibleValues(values(count), width);
  expect(visible).toHaveLength(shown);
  expect(visible.at(-1)).toBe(count - 1);
  expect(barMarginFor(shown, width)).toBeCloseTo(Math.max(1, margin), 1);
});

test('the finger finds the bar that it is on, and the last one beyond the ends', () => {
  const at = (x: number) => barIndexAt(x, 10, 13, 342);
  // Ten bars, 28.5 wide each, aligned to the right.
  expect([at(0), at(57), at(60), at(100), at(341), at(400)]).toEqual([0, 0, 0, 1, 9, 9]);
});

test('bars stand between a fifth of the chart and all of it', () => {
  expect([barHeight(5, 5, 9, 100), barHeight(9, 5, 9, 100)]).toEqual([20, 100]);
  expect(barHeight(5, 5, 5, 100)).toBeLessThan(100);
});

test.each([
  ['1', '2', '33%', '67%'],
  ['0', '0', '50%', '50%'],
  ['-5', '2', '0%', '100%'],
])('%s beside %s staked are %s and %s', (spotBalance, stakedAmount, spot, staked) => {
  expect(UiAssetDistributionMapper.toDisplay({ spotBalance, stakedAmount }, '$')).toMatchObject({
    spotPercentText: spot,
    stakedPercentText: staked,
  });
});

/*
 * Checks both palettes as plain data, without rendering anything. Pairs of a text role and a
 * ground role become contrast ratios by way of `luminanceOf`, and each pair must reach 4.5 in
 * either palette. A second test keeps the two backgrounds on opposite sides of the threshold of
 * `isNearDark`.
 */
import { expect, test } from 'vitest';
import { hardWalletColors, softWalletColors } from './colors';
import { isNearDark, luminanceOf } from './isNearDark';
import type { SolidColorRole } from './useColors';

const TEXTS: SolidColorRole[] = [
  'text1',
  'text2',
  'text3',
  'text4',
  'highlight',
  'error',
  'success',
  'warning',
];
const GROUNDS: SolidColorRole[] = [
  'background',
  'background2',
  'background3',
  'surface',
  'surface2Legacy',
  'surface2_v2',
  'surface3',
  'searchInput',
  'label',
  'secondary',
];
/**
 * The product gives 8 × 10 = 80 pairs, and 11 more follow for grounds that carry particular texts
 * only. A new role is checked only once it is in one of these lists.
 */
const PAIRS: [SolidColorRole, SolidColorRole][] = [
  ...GROUNDS.flatMap(ground => TEXTS.map((text): [SolidColorRole, SolidColorRole] => [text, ground])),
  ['text1', 'surface4'],
  ['onPrimary', 'primary'],
  ['onSecondary', 'secondary'],
  ['onSecondary2', 'background'],
  ['onTertiary', 'tertiary'],
  ['highlight', 'labelHighlight'],
  ['highlight', 'statusBarBgHighlight'],
  ['error', 'statusBarBgError'],
  ['success', 'statusBarBgSuccess'],
  ['warning', 'statusBarBgWarning'],
  ['text1', 'statusBarBgNormal'],
];

function contrast(one: string, other: string): number {
  // Sorting makes the order of the arguments irrelevant, so the ratio is at least 1. Black and
  // white give 1.05 / 0.05 = 21. The comparator is needed because `sort` compares numbers as texts
  // by default.
  const [dark = 0, light = 0] = [luminanceOf(one), luminanceOf(other)].sort((a, b) => a - b);
  return (light + 0.05) / (dark + 0.05);
}

test.each([
  ['dark', hardWalletColors],
  ['light', softWalletColors],
])('every text colour of the %s theme has enough contrast', (_name, colors) => {
  const faint = PAIRS.map(([text, ground]) => ({
    text,
    ground,
    ratio: contrast(colors[text], colors[ground]),
  }));
  // Comparing the whole list with an empty one makes a failure print each faint pair with its
  // ratio, not just the first.
  expect(faint.filter(({ ratio }) => ratio < 4.5)).toEqual([]);
});

test('the clock is light on the dark theme and dark on the light one', () => {
  expect(isNearDark(hardWalletColors.background)).toBe(true);
  expect(isNearDark(softWalletColors.background)).toBe(false);
});

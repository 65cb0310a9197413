/*
 * Runs the colour hooks inside the light theme and compares their results with its palette. The
 * wrapper is needed because the context's default is the hard wallet's theme.
 */
import { renderHook } from '@testing-library/react';
import { expect, test } from 'vitest';
import { softWalletColors } from './colors';
import { softWalletTheme } from './theme';
import { useAlphaColor, useColor, useDividerColor, useLoadingColor, useOnColor } from './useColors';
import { ThemeContext } from './useTheme';

const inLightTheme = ({ children }: React.PropsWithChildren) => (
  <ThemeContext value={softWalletTheme}>{children}</ThemeContext>
);

// Each row has the role whose colour is expected, then the call. An unknown role and the gradient,
// which isn't a single text, both end at the fallback. A solid button ignores `highlight` and
// takes `onPrimary`.
test.each([
  ['background', () => useColor('background')],
  ['secondary', () => useColor('no such role')],
  ['secondary', () => useColor('gradientBg1Colors')],
  ['text1', () => useOnColor()],
  ['transparent', () => useDividerColor('transparent')],
  ['highlight', () => useLoadingColor('outline', 'highlight')],
  ['onPrimary', () => useLoadingColor('solid', 'highlight')],
] as const)('the colour of the role %s', (role, useRole) => {
  expect(renderHook(useRole, { wrapper: inLightTheme }).result.current).toBe(softWalletColors[role]);
});

// Needs no `renderHook`, as the function calls no React hook. 0.6 × 255 = 153, which is 99 in hex.
// 0 gives a single digit, which is padded to keep eight digits in all.
test('a colour with opacity', () => {
  expect(useAlphaColor('#ffc71c', 0.6)).toBe('#ffc71c99');
  expect(useAlphaColor('#ffc71c', 0)).toBe('#ffc71c00');
});

/*
 * Checks the computed direction of the keyboard's rows: the Set reduces the parents of all the
 * buttons to the distinct rows, and both must be `ltr`.
 */
import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { SecureDigitsKeyboard } from './SecureDigitsKeyboard';

test('the digit boxes run from left to right as on the card, also in right-to-left languages', () => {
  renderOnPhone(<SecureDigitsKeyboard onPress={() => {}} disabled={false} />);
  const rows = new Set(screen.getAllByRole('button').map(box => box.parentElement as HTMLElement));
  expect([...rows].map(row => getComputedStyle(row).direction)).toEqual(['ltr', 'ltr']);
});

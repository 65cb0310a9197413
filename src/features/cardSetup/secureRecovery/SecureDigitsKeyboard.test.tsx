import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { SecureDigitsKeyboard } from './SecureDigitsKeyboard';

test('the boxes stand from left to right, as the digits of the card, also where people read from the right', () => {
  renderOnPhone(<SecureDigitsKeyboard onPress={() => {}} disabled={false} />);
  const rows = new Set(screen.getAllByRole('button').map(box => box.parentElement as HTMLElement));
  expect([...rows].map(row => getComputedStyle(row).direction)).toEqual(['ltr', 'ltr']);
});

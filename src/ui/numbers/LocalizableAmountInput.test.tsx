import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { LocalizableAmountInput } from './LocalizableAmountInput';

afterEach(() => void vi.restoreAllMocks());

function Field() {
  const [value, setValue] = useState('');
  return (
    <>
      <LocalizableAmountInput aria-label="Amount" value={value} onChangeText={setValue} />
      <output>{value}</output>
    </>
  );
}

test('holds a plain amount while people type their own format', () => {
  vi.spyOn(navigator, 'languages', 'get').mockReturnValue(['de-DE']);
  render(<Field />);
  const field = screen.getByLabelText<HTMLInputElement>('Amount');
  const held = screen.getByRole('status');
  const type = (text: string) => fireEvent.change(field, { target: { value: text } });

  type('1234.');
  expect([held.textContent, field.value]).toEqual(['1234.', '1234,']);
  type('1234,50');
  expect([held.textContent, field.value]).toEqual(['1234.50', '1234,50']);
  for (const dropped of ['1234,50,', '1.234,50', '1e-7']) {
    type(dropped);
    expect([held.textContent, field.value]).toEqual(['1234.50', '1234,50']);
  }
  type('');
  expect([held.textContent, field.value]).toEqual(['', '']);
});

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

test('either key for a decimal point shows as that of the language, and a pasted text keeps its thousands', () => {
  vi.spyOn(navigator, 'languages', 'get').mockReturnValue(['en-US']);
  render(<Field />);
  const field = screen.getByLabelText<HTMLInputElement>('Amount');
  for (const key of '0,05') fireEvent.change(field, { target: { value: field.value + key } });
  expect(field.value).toBe('0.05');
  fireEvent.change(field, { target: { value: '1,234' } });
  expect(field.value).toBe('1234');
  // A comma typed between digits that stand there already.
  fireEvent.change(field, { target: { value: '1,234' } });
  expect(field.value).toBe('1.234');
});

/*
 * Checks that both kinds of input field turn foreign digits into ASCII ones before they report
 * them.
 */
import { fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { TextField } from '@/ui/input/TextField';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { NumericInput } from './NumericInput';

test('passwords and codes accept the digits of every keyboard', () => {
  const typed = vi.fn();
  renderOnPhone(
    <>
      <NumericInput label="Password" value="" onChange={typed} autoFocus={false} />
      <TextField label="Code" value="" onChangeText={typed} inputMode="numeric" />
    </>,
  );
  // The value mixes Arabic-Indic 1 and 2, a Persian 3, a full-width 4 and an ASCII 5. Each field
  // must report it once, as `12345`.
  for (const label of ['Password', 'Code'])
    fireEvent.change(screen.getByLabelText(label), { target: { value: '١٢۳４5' } });
  expect(typed.mock.calls).toEqual([['12345'], ['12345']]);
});

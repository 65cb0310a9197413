/*
 * Types a long password into the real form, letter by letter, and checks that the page keeps up
 * with each one.
 */
import { render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { SetupInputTestIds } from '@/ui/testIds.table';
import { PasswordView } from './PasswordView';
import { usePasswordForm } from './usePasswordForm';

function Page() {
  const { password, fields } = usePasswordForm();
  return (
    <>
      <PasswordView {...fields} />
      <output>{password}</output>
    </>
  );
}

test('a password is taken whole, also if its letters come faster than the page is drawn', async () => {
  render(<Page />);
  const taken = screen.getByRole('status');
  const field = screen.getByTestId<HTMLInputElement>(SetupInputTestIds.password_text_field);
  // React puts its own `value` setter on the element to track changes. The prototype's setter goes
  // past it, so the input event counts as a change.
  const setValue = Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')?.set;
  // The testing library would wait for the page after each letter.
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', false);
  // 16 characters times four make 64, the longest password allowed and more than the 50 nested
  // updates React tolerates.
  const password = 'Correct-horse-7 '.repeat(4);
  for (let length = 1; length <= password.length; length += 1) {
    setValue?.call(field, password.slice(0, length));
    field.dispatchEvent(new Event('input', { bubbles: true }));
    // Gives React just a microtask, not a drawn frame.
    await Promise.resolve();
    expect(taken.textContent).toBe(password.slice(0, length));
  }
});

import { fireEvent, screen, waitFor } from '@testing-library/react';
import { useState } from 'react';
import { AccessibilityInfo } from 'react-native';
import { expect, test, vi } from 'vitest';
import { announce } from '@/platform/screenReader';
import { Alert } from '@/ui/alert/Alert';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { Touchable } from '@/ui/touchable/Touchable';

// The phone's own code: browsers read a dialog by themselves.
vi.mock('./focus', () => vi.importActual('./focus.ts'));
vi.mock('@/platform/screenReader', () => ({ announce: vi.fn() }));
const sendEvent = vi.fn();
Object.assign(AccessibilityInfo, { sendAccessibilityEvent: sendEvent });

const told = () => vi.mocked(announce).mock.calls.splice(0).flat();

test('an alert is read with its message, and later only what is new', async () => {
  const draw = (message: string) => <Alert isVisible title="Not enough ETH" message={message} />;
  const { rerender } = renderOnPhone(draw('Enter less.'));
  expect(screen.getByRole('alertdialog', { name: 'Not enough ETH' })).toBeTruthy();
  await waitFor(() => expect(told()).toEqual(['Not enough ETH, Enter less.']));
  rerender(draw('Choose another address.'));
  expect(told()).toEqual(['Choose another address.']);
});

function Page() {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <Touchable aria-label="Delete" onPress={() => setIsOpen(true)} />
      <Alert
        isVisible={isOpen}
        title="Delete it?"
        centerButtonText="Keep"
        onCenterButtonClicked={() => setIsOpen(false)}
      />
    </>
  );
}

test('after an alert, the screen reader continues at the button that opened it', async () => {
  renderOnPhone(<Page />);
  const button = screen.getByRole('button', { name: 'Delete' });
  fireEvent.click(button);
  await waitFor(() => expect(sendEvent).toHaveBeenLastCalledWith(screen.getByRole('alertdialog'), 'focus'));
  fireEvent.click(screen.getByRole('button', { name: 'Keep' }));
  await waitFor(() => expect(sendEvent).toHaveBeenLastCalledWith(button, 'focus'));
});

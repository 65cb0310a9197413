/*
 * Checks how an alert reacts to the back key and to a tap outside, and how `ErrorAlert` treats the
 * same error and a new one. The first test leaves out some handlers in each case, to show which of
 * the others takes over.
 */
import { fireEvent, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { ErrorAlert } from '@/ui/errors/ErrorAlert';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { Alert, type AlertProps } from './Alert';

afterEach(() => void vi.useRealTimers());

const handlers = () => ({
  onLeftButtonClicked: vi.fn(),
  onRightButtonClicked: vi.fn(),
  onCenterButtonClicked: vi.fn(),
  onAndroidHardwareBackPressed: vi.fn(),
});

const two = { leftButtonText: 'No', rightButtonText: 'Yes' };

// A case holds its name, the texts, the handlers left out, and the handlers expected for the back
// key and for the tap. Undefined means that no handler may run: a tap beside a single button does
// nothing.
test.each<[string, AlertProps, string[], string | undefined, string | undefined]>([
  ['two buttons', two, ['onAndroidHardwareBackPressed'], 'onLeftButtonClicked', 'onLeftButtonClicked'],
  ['a back handler', two, [], 'onAndroidHardwareBackPressed', 'onAndroidHardwareBackPressed'],
  [
    'a single button',
    { centerButtonText: 'Got it' },
    ['onAndroidHardwareBackPressed', 'onLeftButtonClicked'],
    'onCenterButtonClicked',
    undefined,
  ],
])('the back key and a tap outside an alert with %s', (_, texts, missing, onBack, onBackdrop) => {
  const all = handlers();
  const given = Object.fromEntries(Object.entries(all).filter(([name]) => !missing.includes(name)));
  // Returns the handlers called since the last check and clears them, so that the key and the tap
  // are judged separately.
  const called = () => {
    const names = Object.entries(all).filter(([, handler]) => handler.mock.calls.length);
    for (const handler of Object.values(all)) handler.mockClear();
    return names.map(([name]) => name);
  };
  renderOnPhone(<Alert isVisible message="Sure?" {...texts} {...given} />);

  fireEvent.keyDown(document, { key: 'Escape' });
  expect(called()).toEqual([onBack]);
  fireEvent.click(screen.getByTestId('overlay_backdrop'));
  expect(called()).toEqual(onBackdrop ? [onBackdrop] : []);
  // The alert is still open, as no handler here closes it. Without a title, the message is its
  // accessible name.
  expect(screen.getByRole('alertdialog', { name: 'Sure?' })).toBeTruthy();
});

test('an error opens its alert once, and another one opens it again', async () => {
  const first = new Error('The node is away.');
  const { rerender } = renderOnPhone(<ErrorAlert error={first} />);
  fireEvent.click(await screen.findByRole('button', { name: 'Got it' }));
  rerender(<ErrorAlert error={first} />);
  // Retries for up to 20 seconds until the text is gone.
  await vi.waitFor(() => expect(screen.queryByText('The node is away.')).toBeNull(), 20_000);
  rerender(<ErrorAlert error={new Error('Still away.')} />);
  expect(await screen.findByText('Still away.')).toBeTruthy();
});

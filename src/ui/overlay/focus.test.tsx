/*
 * Checks what a phone's screen reader is told when alerts open, change and close. The phone
 * version of the focus code is loaded in place of the browser's, and both of its outlets are
 * replaced by mocks: spoken texts end up in `announce`, focus moves in `sendEvent`. The tests then
 * render real alerts and compare what these two recorded.
 */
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
vi.mock('@/platform/screenReader', () => ({ announce: vi.fn(), isScreenReaderOn: () => false }));
const sendEvent = vi.fn();
Object.assign(AccessibilityInfo, { sendAccessibilityEvent: sendEvent });

/**
 * Taking the calls out with `splice(0)` means that each `told()` returns only what was announced
 * since the one before. Calling it again and again in `waitFor` loses nothing, because an empty
 * result only means another try.
 */
const told = () => vi.mocked(announce).mock.calls.splice(0).flat();

test('an alert is read with its message, and later only what is new', async () => {
  const draw = (message: string) => <Alert isVisible title="Not enough ETH" message={message} />;
  const { rerender } = renderOnPhone(draw('Enter less.'));
  expect(screen.getByRole('alertdialog', { name: 'Not enough ETH' })).toBeTruthy();
  await waitFor(() => expect(told()).toEqual(['Not enough ETH, Enter less.']));
  rerender(draw('Choose another address.'));
  // No waiting here: the label is the same, so the message is announced directly in the effect and
  // not after a timeout.
  expect(told()).toEqual(['Choose another address.']);
});

function Page() {
  const [question, setQuestion] = useState('');
  return (
    <>
      <Touchable aria-label="Delete" onPress={() => setQuestion('Delete it?')} />
      <Alert
        isVisible={question === 'Delete it?'}
        title="Delete it?"
        centerButtonText="Yes"
        onCenterButtonClicked={() => setQuestion('Really?')}
      />
      <Alert
        isVisible={question === 'Really?'}
        title="Really?"
        centerButtonText="No"
        onCenterButtonClicked={() => setQuestion('')}
      />
    </>
  );
}

test('after the last alert, the screen reader continues at the button that opened the first one', async () => {
  renderOnPhone(<Page />);
  const button = screen.getByRole('button', { name: 'Delete' });
  fireEvent.click(button);
  fireEvent.click(screen.getByRole('button', { name: 'Yes' }));
  // While the first alert fades out, both are in the tree, and `getByRole('alertdialog')` would
  // throw on two matches.
  await waitFor(() => expect(screen.queryByText('Delete it?')).toBeNull());
  expect(sendEvent).toHaveBeenLastCalledWith(screen.getByRole('alertdialog'), 'focus');
  fireEvent.click(screen.getByRole('button', { name: 'No' }));
  // The last button pressed before the second alert was "Yes", which has left the document with
  // the first alert. The search for a connected opener therefore goes back to "Delete".
  await waitFor(() => expect(sendEvent).toHaveBeenLastCalledWith(button, 'focus'));
});

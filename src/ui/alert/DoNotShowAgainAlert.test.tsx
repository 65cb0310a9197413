/*
 * Leaves the alert in different ways and checks when the action runs and when the user's choice is
 * stored. The tests share one storage key, which is removed before each of them, or a choice saved
 * by one would silence the alert in the next.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { getMmkv } from '@/platform/keyValueStore';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { callShowAlert, DoNotShowAgainAlert, type ShowAlert } from './DoNotShowAgainAlert';

const KEY = 'TEST_USER_HAS_CHECKED';
beforeEach(() => getMmkv().remove(KEY));

/**
 * Renders the alert while it is still closed. `ask` requests the action through the ref, as a
 * screen would.
 */
function open() {
  const ref: { current: ShowAlert | undefined } = { current: undefined };
  const onConfirmed = vi.fn();
  renderOnPhone(
    <DoNotShowAgainAlert
      storageKey={KEY}
      showAlertRef={ref}
      title="Add an address?"
      leftButtonText="Cancel"
      rightButtonText="Add"
    />,
  );
  const ask = () => callShowAlert(ref, { onConfirmed });
  return { ask, onConfirmed };
}

/**
 * The name of each exit, whether it runs the action, and how to take it. The buttons are looked up
 * when the function is called, as they don't exist yet here.
 */
const exits: [string, boolean, () => void][] = [
  ['the left button', false, () => fireEvent.click(screen.getByRole('button', { name: 'Cancel' }))],
  ['the right button', true, () => fireEvent.click(screen.getByRole('button', { name: 'Add' }))],
  ['the back key', false, () => fireEvent.keyDown(document, { key: 'Escape' })],
];

test.each(exits)(
  '%s confirms: %s, and "Do not show again" is saved either way',
  async (_, confirms, leave) => {
    const { ask, onConfirmed } = open();
    const times = (more: number) => (confirms ? 1 : 0) + more;

    ask();
    await screen.findByText('Add an address?');
    leave();
    expect(onConfirmed).toHaveBeenCalledTimes(times(0));
    // The box wasn't ticked, so nothing is stored, not even false.
    expect(getMmkv().getBoolean(KEY)).toBeUndefined();
    // Wait until the alert is gone, so that the next request doesn't meet the old one.
    await waitFor(() => expect(screen.queryByText('Add an address?')).toBeNull());

    ask();
    fireEvent.click(await screen.findByRole('checkbox'));
    leave();
    expect(getMmkv().getBoolean(KEY)).toBe(true);

    // Forget the calls of both rounds. The third request must run the action at once, even if the
    // alert was cancelled before.
    onConfirmed.mockClear();
    ask();
    expect(onConfirmed).toHaveBeenCalledOnce();
  },
);

test('a request in the same step in which the choice was saved counts as confirmed', () => {
  const { ask, onConfirmed } = open();
  // Nothing is rendered between this and the request, so the request has to read the storage
  // itself.
  getMmkv().set(KEY, true);
  ask();
  expect(onConfirmed).toHaveBeenCalledOnce();
});

test('an alert that isn’t drawn can’t be opened', () => {
  expect(() => callShowAlert({ current: undefined }, { onConfirmed: () => {} })).toThrow(
    'callShowAlert: ref.current not found.',
  );
});

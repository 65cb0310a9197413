/*
 * Renders the buttons and checks what a press does, by way of the accessible name, and checks the
 * sizes from `layOutCount` as plain numbers. The throttle tests move a faked clock by hand, so
 * they don't have to wait.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ON_CLICK_THROTTLE_MS } from './BaseButton';
import { ContainedButton } from './ContainedButton';
import { layOutCount } from './CountButton';
import { FilledButton } from './FilledButton';

interface State {
  press: () => void;
  loading?: boolean;
}

/**
 * Maps both components to the same props, as their names for the text and the handler differ. Each
 * test then runs once for each of them.
 */
const BUTTONS = {
  ContainedButton: ({ press, loading }: State) => (
    <ContainedButton text="Send" onClicked={press} loading={loading} />
  ),
  FilledButton: ({ press, loading }: State) => (
    <FilledButton title="Send" onPress={press} loading={loading} />
  ),
};

// Only `Date` is faked. Timers still run as usual, and `advanceTimersByTime` moves the time that
// `Date` gives.
beforeEach(() => void vi.useFakeTimers({ toFake: ['Date'] }));
afterEach(() => void vi.useRealTimers());

test.each(Object.entries(BUTTONS))('a double tap on a %s starts an action once', (_name, Button) => {
  const [first, second] = [vi.fn(), vi.fn()];
  const { rerender } = render(<Button press={first} />);
  const button = screen.getByRole('button', { name: 'Send' });
  fireEvent.click(button);
  // Exactly at the limit, a press is still ignored. It takes the extra millisecond below for the
  // next one to count.
  vi.advanceTimersByTime(ON_CLICK_THROTTLE_MS);
  fireEvent.click(button);
  expect(first).toHaveBeenCalledOnce();

  // The new handler must be the one that runs, although the throttle began with the first.
  rerender(<Button press={second} />);
  vi.advanceTimersByTime(1);
  fireEvent.click(button);
  expect(first).toHaveBeenCalledOnce();
  expect(second).toHaveBeenCalledOnce();
});

test.each(Object.entries(BUTTONS))(
  'a %s that is loading ignores presses and keeps its name',
  (_name, Button) => {
    const press = vi.fn();
    render(<Button press={press} loading />);
    fireEvent.click(screen.getByRole('button', { name: 'Send' }));
    expect(press).not.toHaveBeenCalled();
    expect(screen.getByRole('progressbar')).toBeTruthy();
  },
);

// For 12 in one digit, the side is 20 and the base size 12. One step down gives 12 × 0.7 = 8.4 and
// 12 × 0.8 = 9.6. For 150 in two digits, the base is 14.4, with two steps.
test.each([
  [0, 1, '+', 20, 12, 12],
  [7, 1, '7', 20, 12, 13.2],
  [12, 1, '9+', 20, 8.4, 9.6],
  [150, 2, '99+', 24, 14.4 * 0.49, 14.4 * 0.64],
])('a count of %d in %d digits shows %s, and fits', (count, digit, text, side, fontSize, lineHeight) => {
  const layout = layOutCount(count, digit);
  expect(layout).toMatchObject({ text, side });
  expect(layout.fontSize).toBeCloseTo(fontSize);
  expect(layout.lineHeight).toBeCloseTo(lineHeight);
});

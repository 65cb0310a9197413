import { fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ON_CLICK_THROTTLE_MS } from './BaseButton';
import { ContainedButton } from './ContainedButton';
import { FilledButton } from './FilledButton';

interface State {
  press: () => void;
  loading?: boolean;
}

const BUTTONS = {
  ContainedButton: ({ press, loading }: State) => (
    <ContainedButton text="Send" onClicked={press} loading={loading} />
  ),
  FilledButton: ({ press, loading }: State) => (
    <FilledButton title="Send" onPress={press} loading={loading} />
  ),
};

beforeEach(() => void vi.useFakeTimers({ toFake: ['Date'] }));
afterEach(() => void vi.useRealTimers());

test.each(Object.entries(BUTTONS))('a double tap on a %s starts an action once', (_name, Button) => {
  const [first, second] = [vi.fn(), vi.fn()];
  const { rerender } = render(<Button press={first} />);
  const button = screen.getByRole('button', { name: 'Send' });
  fireEvent.click(button);
  vi.advanceTimersByTime(ON_CLICK_THROTTLE_MS);
  fireEvent.click(button);
  expect(first).toHaveBeenCalledOnce();

  rerender(<Button press={second} />);
  vi.advanceTimersByTime(1);
  fireEvent.click(button);
  expect(first).toHaveBeenCalledOnce();
  expect(second).toHaveBeenCalledOnce();
});

test.each(Object.entries(BUTTONS))('a %s that works takes no presses and keeps its name', (_name, Button) => {
  const press = vi.fn();
  render(<Button press={press} loading />);
  fireEvent.click(screen.getByRole('button', { name: 'Send' }));
  expect(press).not.toHaveBeenCalled();
  expect(screen.getByRole('progressbar')).toBeTruthy();
});

/*
 * Checks what the loading overlay does to those who wait: the screens below it are out of reach,
 * and after some seconds they can leave, provided that everybody who holds the overlay allows it.
 * Form raises it by a press, Request as soon as it mounts.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Pressable, Text } from 'react-native';
import { expect, test, vi } from 'vitest';
import { useRootLoadingDisplayingEffect, useRootLoadingView } from '@/ui/loading/useRootLoadingView';
import { LoadingViewProvider } from './LoadingViewProvider';

function Form() {
  const { setLoading } = useRootLoadingView();
  return (
    <Pressable role="button" onPress={() => setLoading(true)}>
      <Text>Pay</Text>
    </Pressable>
  );
}

test('below the loading view, keys and screen readers reach nothing', () => {
  render(
    <LoadingViewProvider>
      <Form />
    </LoadingViewProvider>,
  );
  const pay = screen.getByRole('button', { name: 'Pay' });
  // An inert element disables everything inside it, so the attribute may sit on any ancestor of
  // the button.
  const isOutOfReach = () => {
    for (let at: HTMLElement | null = pay; at; at = at.parentElement) if (at.inert) return true;
    return false;
  };
  expect(isOutOfReach()).toBe(false);
  fireEvent.click(pay);
  expect(isOutOfReach()).toBe(true);
});

function Request({ onCancel }: { onCancel?: () => void }) {
  useRootLoadingDisplayingEffect(true, onCancel);
  return null;
}

test('a service that never answers holds nobody for longer than some seconds', async () => {
  vi.useFakeTimers();
  const leave = vi.fn();
  const { rerender } = render(
    <LoadingViewProvider>
      <Request onCancel={leave} />
    </LoadingViewProvider>,
  );
  // No way out is offered after 4 seconds, but there is one after 6.
  await act(() => vi.advanceTimersByTimeAsync(4000));
  expect(screen.queryByText('Cancel')).toBeNull();
  await act(() => vi.advanceTimersByTimeAsync(2000));
  // The real timers must be back before findByText, which uses them to look again.
  vi.useRealTimers();
  fireEvent.click(await screen.findByText('Cancel'));
  expect(leave).toHaveBeenCalledOnce();
  // Somebody else has to be waited for.
  rerender(
    <LoadingViewProvider>
      <Request onCancel={leave} />
      <Request />
    </LoadingViewProvider>,
  );
  // The second request passes no onCancel, so not every key can be cancelled, and the button goes
  // away for the first one too.
  expect(screen.queryByText('Cancel')).toBeNull();
});

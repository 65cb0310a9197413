/*
 * Runs the polling hook with fake timers and a mocked backend client. The replies are prepared in
 * the order of the requests, so the displayed price tells which request was the last to succeed,
 * and the number of calls tells whether polling has paused.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { getCoinGqlClient } from '@/services/backend/gqlClient';
import { useRepeatFetchEvmTxFee } from './useRepeatFetchEvmTxFee';

afterEach(() => void vi.useRealTimers());

/**
 * Only the `standard` price is filled in, which the hook returns as `mediumGasPrice`.
 */
const replyOf = (standard: string) => ({
  data: { getTxParams: { txParamInfo: { ETH: [{ txParams: { legacyFee: { standard } } }] } } },
});

function showApplication(visibilityState: 'hidden' | 'visible'): void {
  // It has to be configurable, because the test defines the property a second time to show the
  // page again.
  Object.defineProperty(document, 'visibilityState', { value: visibilityState, configurable: true });
  act(() => void document.dispatchEvent(new Event('visibilitychange')));
}

test('gas prices are fetched every ten seconds while the screen is visible, and kept after a failure', async () => {
  vi.useFakeTimers();
  const ask = vi.spyOn(getCoinGqlClient(), 'queryDataOrThrow');
  ask
    .mockResolvedValueOnce(replyOf('7'))
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValue(replyOf('8'));
  const { result, rerender } = renderHook(({ isOn }) => useRepeatFetchEvmTxFee(isOn), {
    initialProps: { isOn: true },
    wrapper: NavigationContainer,
  });
  const price = () => result.current.mediumGasPrice;
  // Advancing by zero only lets the pending promises finish, so that the first reply is rendered.
  await act(() => vi.advanceTimersByTimeAsync(0));
  expect(price()).toBe('7');
  // The second request fails, so the price from the first one must still be there.
  await act(() => vi.advanceTimersByTimeAsync(10_000));
  expect(price()).toBe('7');
  await act(() => vi.advanceTimersByTimeAsync(10_000));
  expect(price()).toBe('8');

  showApplication('hidden');
  await act(() => vi.advanceTimersByTimeAsync(60_000));
  // Three requests were sent at 0, 10 and 20 seconds. The hidden minute must not add one.
  expect(ask).toHaveBeenCalledTimes(3);
  showApplication('visible');
  // The pause is long over, so the return to the page sends a request at once, without advancing
  // the timers.
  expect(ask).toHaveBeenCalledTimes(4);

  rerender({ isOn: false });
  await act(() => vi.advanceTimersByTimeAsync(60_000));
  expect(ask).toHaveBeenCalledTimes(4);
});

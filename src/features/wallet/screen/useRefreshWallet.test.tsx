/*
 * Checks that `useRefreshWallet` ends its spinner after `LONGEST_COVER_MS`, although loading never
 * ends, and that asking again works the same way.
 */
import { act, renderHook } from '@testing-library/react';
import { beforeAll, expect, test, vi } from 'vitest';
import { prepareDatabase } from '@/platform/database';
import { WithStore } from '@/state/testing';
import { LONGEST_COVER_MS } from '@/utils/timeout';
import { useRefreshWallet } from './useRefreshWallet';

/** One node never answers, so no refresh ends. */
const refresh = vi.hoisted(() => vi.fn());
// Only one export is replaced, because the hook also imports others from this module.
vi.mock('@/services/refresh/loadWallets', async original => ({
  ...(await original<object>()),
  useRefreshBalanceExcludeHiddenAddress: () => ({ refresh, isLoading: true }),
}));

beforeAll(prepareDatabase);

test('while a node is silent, the spinner ends, and somebody can refresh again', async () => {
  vi.useFakeTimers();
  const { result } = renderHook(() => useRefreshWallet([]), { wrapper: WithStore });
  for (const turn of [1, 2]) {
    // Counts from zero in each turn, so the expected 1 is the call that this turn's `onRefresh`
    // makes.
    refresh.mockClear();
    act(() => result.current.onRefresh());
    expect([turn, result.current.isRefreshing, refresh.mock.calls.length]).toEqual([turn, true, 1]);
    await act(() => vi.advanceTimersByTimeAsync(LONGEST_COVER_MS));
    expect([turn, result.current.isRefreshing]).toEqual([turn, false]);
  }
  vi.useRealTimers();
});

/*
 * Follows one LiveQuery through four mounted hooks, a reported change and their unmounting,
 * counting reads and comparing object identities.
 */
import { act, renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { createListeners } from '@/utils/listeners';
import { LiveQuery, useLiveQuery } from './liveQuery';

interface Item {
  coinType: string;
  balance: string;
}

test('equal queries share one result, in which only changed records are new objects', async () => {
  let stored: Item[] = [
    { coinType: '3C', balance: '1' },
    { coinType: '90', balance: '2' },
  ];
  const { subscribe, tell } = createListeners();
  // Clones on each read, so any identity that survives comes from LiveQuery.
  const read = vi.fn(({ enabled }: { enabled?: boolean; coinType?: string }) =>
    enabled === false ? [] : structuredClone(stored),
  );
  const query = new LiveQuery('test', read, subscribe);
  const show = (filter: object) => renderHook(() => useLiveQuery(query, { ...filter }));

  const [one, other, none, alsoNone] = [
    show({ enabled: true }),
    show({ coinType: undefined, enabled: true }),
    show({ enabled: false }),
    show({ coinType: 'x', enabled: false }),
  ];
  // Three reads for four hooks: the first two filters differ only in an undefined field. The last
  // two are read separately, yet share the one empty list.
  expect(read).toHaveBeenCalledTimes(3);
  expect(other.result.current).toBe(one.result.current);
  expect(alsoNone.result.current).toBe(none.result.current);

  const [ether, ripple] = one.result.current;
  stored = [{ coinType: '3C', balance: '5' }, stored[1] as Item];
  act(tell);
  expect(read).toHaveBeenCalledTimes(6);
  expect(one.result.current[0]).toEqual({ coinType: '3C', balance: '5' });
  expect(one.result.current[0]).not.toBe(ether);
  expect(one.result.current[1]).toBe(ripple);

  for (const { unmount } of [one, other, none, alsoNone]) unmount();
  // The cache is dropped in a microtask after the last hook unsubscribes. Without that, the
  // unreported change below would stay unseen.
  await Promise.resolve();
  stored = [];
  expect(show({ enabled: true }).result.current).toEqual([]);
});

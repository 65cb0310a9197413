import { act, renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { questions, start } from '@/utils/testing';
import { useTask } from './useTask';

test('the newest call counts, whichever ends last', async () => {
  const { asked, ask } = questions();
  const { result } = renderHook(() => useTask(ask));
  const older = start(() => result.current.fetch('a'));
  const newer = start(() => result.current.fetch('b'));
  await act(async () => asked.b?.answer('B'));
  await act(async () => asked.a?.fail(new Error('too late')));
  expect([await older, await newer]).toEqual([undefined, 'B']);
  expect(result.current).toMatchObject({ data: 'B', loading: false, error: undefined });
});

test('a second call is ignored while the first one runs', async () => {
  const { asked, ask } = questions();
  const pay = vi.fn(ask);
  const { result } = renderHook(() => useTask(pay, { whileRunning: 'ignore' }));
  const first = start(() => result.current.fetch('a'));
  expect(result.current.loading).toBe(true);
  expect(await act(() => result.current.fetch('b'))).toBeUndefined();
  await act(async () => asked.a?.answer('paid'));
  expect(await first).toBe('paid');
  expect(pay).toHaveBeenCalledOnce();
  void start(() => result.current.fetch('c'));
  expect(pay).toHaveBeenCalledTimes(2);
});

test('a failure keeps the last data, and the next success clears the error', async () => {
  const work = vi.fn().mockResolvedValueOnce('old').mockRejectedValueOnce('offline').mockResolvedValue('new');
  const { result } = renderHook(() => useTask(work as () => Promise<string>));
  const states: unknown[] = [];
  for (let call = 0; call < 3; call += 1) {
    await act(() => result.current.fetch());
    states.push([result.current.data, result.current.error?.message]);
  }
  expect(states).toEqual([
    ['old', undefined],
    ['old', 'offline'],
    ['new', undefined],
  ]);
});

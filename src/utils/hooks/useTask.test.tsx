import { act, renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { useAnswer, useTask } from './useTask';

/** Questions that are answered by hand. */
function questions() {
  const asked: Record<string, { answer: (text: string) => void; fail: (error: unknown) => void }> = {};
  const ask = (name: string) =>
    new Promise<string>((answer, fail) => {
      asked[name] = { answer, fail };
    });
  return { asked, ask };
}

/** Begins something that goes on afterwards. */
function start<T>(begin: () => Promise<T>): Promise<T> {
  let running: Promise<T> | undefined;
  act(() => {
    running = begin();
  });
  return running as Promise<T>;
}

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

test('a changed query drops the old result at once', async () => {
  const { asked, ask } = questions();
  const seen: (string | undefined)[] = [];
  const { result, rerender, unmount } = renderHook(
    ({ coin }) => {
      const task = useAnswer(() => ask(coin), [coin], { initialData: '–' });
      seen.push(`${coin} ${task.data}`);
      return task;
    },
    { initialProps: { coin: 'BTC' } },
  );
  expect(result.current).toMatchObject({ data: '–', loading: true });
  await act(async () => asked.BTC?.answer('1'));
  rerender({ coin: 'ETH' });
  expect(result.current).toMatchObject({ data: '–', loading: true });
  rerender({ coin: 'SOL' });
  await act(async () => asked.SOL?.answer('3'));
  await act(async () => asked.ETH?.answer('2'));
  expect(result.current).toMatchObject({ data: '3', loading: false });
  const last = start(() => result.current.fetch());
  unmount();
  asked.SOL?.answer('4');
  expect(await last).toBeUndefined();
});

test('typed text is searched after a pause, and the search counts as loading until then', async () => {
  vi.useFakeTimers();
  const ask = vi.fn(async (text: string) => `found ${text}`);
  const { result, rerender, unmount } = renderHook(
    ({ text }) => useAnswer(() => ask(text), [text], { waitMs: 300 }),
    { initialProps: { text: 'b' } },
  );
  await act(() => vi.advanceTimersByTimeAsync(0));
  expect(result.current.data).toBe('found b');
  for (const text of ['bi', 'bit']) {
    rerender({ text });
    await act(() => vi.advanceTimersByTimeAsync(200));
    expect(result.current).toMatchObject({ data: undefined, loading: true });
  }
  await act(() => vi.advanceTimersByTimeAsync(100));
  expect(result.current).toMatchObject({ data: 'found bit', loading: false });
  rerender({ text: 'bitc' });
  unmount();
  await vi.advanceTimersByTimeAsync(1000);
  expect(ask.mock.calls).toEqual([['b'], ['bit']]);
  vi.useRealTimers();
});

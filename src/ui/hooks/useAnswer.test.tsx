/*
 * Checks how `useAnswer` treats changed dependencies, debounced typing, failures and manual
 * retries. The tests decide when each question is answered, either by hand through `asked` or with
 * fake timers, and then look at what the hook shows in between.
 */
import { act, renderHook } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { questions, start } from '@/utils/testing';
import { useAnswer } from './useAnswer';

afterEach(() => void vi.useRealTimers());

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
  // The answers arrive in the wrong order: the late one for ETH must not replace the 3 of SOL.
  await act(async () => asked.SOL?.answer('3'));
  await act(async () => asked.ETH?.answer('2'));
  expect(result.current).toMatchObject({ data: '3', loading: false });
  const last = start(() => result.current.fetch());
  // A fetch that is still running at unmount resolves to undefined, even if its answer comes
  // later.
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
  // The first question isn't debounced, so no time has to pass.
  await act(() => vi.advanceTimersByTimeAsync(0));
  expect(result.current.data).toBe('found b');
  // `bit` comes 200 ms after `bi` and restarts the 300 ms. After the loop 200 of them are over, so
  // another 100 bring the answer.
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
  // `bi` was replaced before its pause ended, and unmounting cleared the timer of `bitc`.
  expect(ask.mock.calls).toEqual([['b'], ['bit']]);
});

test('what failed is asked again until it comes, and nobody sees that it is', async () => {
  vi.useFakeTimers();
  // Errors are thrown. The third answer is a result with a `failure`: its figure is shown, but the
  // question is still repeated.
  const answers = [
    new Error('503'),
    new Error('503'),
    { figure: 1, failure: new Error('half') },
    { figure: 2 },
  ];
  const askedAt: number[] = [];
  const begunAt = Date.now();
  const ask = async () => {
    askedAt.push(Date.now() - begunAt);
    await new Promise(resolve => setTimeout(resolve, 1000));
    const answer = answers.shift();
    if (answer instanceof Error) throw answer;
    return answer;
  };
  const seen = new Set<string>();
  renderHook(() => {
    const { data, loading, error } = useAnswer(ask, []);
    seen.add(`${data?.figure} ${error?.message ?? ''}${loading ? ' …' : ''}`);
  });
  for (let second = 0; second < 60; second += 1) await act(() => vi.advanceTimersByTimeAsync(1000));
  // Each question takes 1 second. The first fails at 1 s and is repeated 3 s later, at 4 s. The
  // next ones end at 5 s and 16 s and are repeated after 10 s, at 15 s and 26 s. The complete
  // answer ends the series.
  expect(askedAt).toEqual([0, 4000, 15_000, 26_000]);
  // No entry has both a failure or a figure and the loading mark, so the repetitions stay
  // invisible.
  expect([...seen]).toEqual(['undefined  …', 'undefined 503', '1 ', '2 ']);
});

test('a press on "Try again" is answered at once, also while the question is being repeated', async () => {
  vi.useFakeTimers();
  const { asked, ask } = questions();
  const { result } = renderHook(() => useAnswer(() => ask('fee'), []));
  await act(async () => asked.fee?.fail(new Error('503')));
  // Long enough for the repetition, 3 s after the failure, to be on its way without an answer.
  await act(() => vi.advanceTimersByTimeAsync(5000));
  expect(result.current).toMatchObject({ loading: false, error: { message: '503' } });
  void start(() => result.current.tryAgain());
  expect(result.current).toMatchObject({ loading: true, error: undefined });
});

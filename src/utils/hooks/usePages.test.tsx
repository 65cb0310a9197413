import { act, renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { usePages } from './usePages';

test('pages are appended in order, and a late one is never added to another list', async () => {
  const waiting: Record<string, (isThere: boolean) => void> = {};
  const ask = vi.fn(
    (coin: string, page = 1) =>
      new Promise<{ items: string[]; next?: number }>((resolve, reject) => {
        const answer = { items: [`${coin} ${page}`], next: page < 3 ? page + 1 : undefined };
        waiting[`${coin} ${page}`] = isThere => (isThere ? resolve(answer) : reject(new Error('offline')));
      }),
  );
  const { result, rerender } = renderHook(({ coin }) => usePages<string>(page => ask(coin, page), [coin]), {
    initialProps: { coin: 'BTC' },
  });
  const next = () => act(() => result.current.fetchNext());
  const end = (page: string, isThere = true) => act(async () => waiting[page]?.(isThere));
  next();
  await end('BTC 1');
  next();
  next();
  await end('BTC 2', false);
  expect(result.current).toMatchObject({
    data: ['BTC 1'],
    error: undefined,
    nextError: { message: 'offline' },
  });
  next();
  await end('BTC 2');
  next();
  rerender({ coin: 'ETH' });
  await end('BTC 3');
  expect(result.current).toMatchObject({ data: undefined, loading: true, hasMore: false });
  await end('ETH 1');
  next();
  await end('ETH 2');
  next();
  await end('ETH 3');
  next();
  expect(result.current).toMatchObject({ data: ['ETH 1', 'ETH 2', 'ETH 3'], hasMore: false, loading: false });
  expect(ask).toHaveBeenCalledTimes(7);
});

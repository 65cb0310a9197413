/*
 * Checks two ways of locating a payment against simulated answers: paging through the backend's
 * history until the entry turns up, and combining two sources of which one never replies.
 */
import { expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { getCoinEndpoint } from '@/services/backend/coinEndpoint';
import { isInHistory, LOOK_UP_MS, unlessInBlock } from './broadcast';

test.each([50, 20])(
  'a payment is found although others’ transactions fill the first page, of %i',
  async size => {
    const txs = Array.from({ length: size }, (_, index) => ({ txId: `stranger ${index}` })).concat({
      txId: 'AB',
    });
    vi.spyOn(getCoinEndpoint(), 'post').mockImplementation(async body => {
      const { from } = (body as { variables: { arg: [{ pagination: { from: number } }] } }).variables.arg[0]
        .pagination;
      // Returns at most `size` entries, even when 50 are requested: with 20, the next request has
      // to start at 20 to get `AB`, since one from 50 would find nothing.
      const infoList = [{ txs: txs.slice(from, from + size) }];
      return { data: { data: { getWallets: [{ infoList }] } }, headers: {} } as never;
    });
    expect(await isInHistory(CoinType.BTC86, 'bc1', 'ab')).toBe(true);
  },
);

const silence = new Promise<never>(() => {});

test.each<['mined' | 'sent', Promise<'sent'>, Promise<'mined'>]>([
  ['mined', silence, Promise.resolve('mined')],
  ['sent', Promise.resolve('sent'), silence],
])('of two who are asked for a payment, one is silent: it is known to be %s', async (is, first, second) => {
  vi.useFakeTimers();
  const heard = vi.fn();
  void unlessInBlock(first, second).then(heard);
  // The block lookup is given up a second before `LOOK_UP_MS`, so even `sent` has to be known by
  // now.
  await vi.advanceTimersByTimeAsync(LOOK_UP_MS - 1);
  expect(heard).toHaveBeenCalledWith(is);
  vi.useRealTimers();
});

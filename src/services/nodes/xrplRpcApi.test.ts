/*
 * Checks the reading of trust lines against a stubbed fetcher, without a node: what becomes of
 * extreme numbers, and how pages are joined.
 */
import { expect, test, vi } from 'vitest';
import { XrplRpcApi } from './xrplRpcApi';

test('a trust line with the highest limit or an unreadable balance hides no other', async () => {
  const line = (balance: string, limit: string) => ({ account: 'rIssuer', currency: 'USD', balance, limit });
  // Only the third balance becomes undefined. The second line keeps its 7, because limits are read
  // as plain text.
  const lines = [line('5', '1000'), line('7', '9999999999999999e80'), line('9999999999999999e80', '1')];
  const api = new XrplRpcApi({ call: async () => ({ lines }) } as never);
  expect((await api.getAccountLines('rMine')).map(({ balance }) => balance)).toEqual(['5', '7', undefined]);
});

test('all pages of trust lines are read', async () => {
  const line = (account: string) => ({ account, currency: 'USD', balance: '0', limit: '0' });
  const pages = [{ lines: [line('rStranger')], marker: 'more' }, { lines: [line('rIssuer')] }];
  // The second page has no marker, which ends the loop after two calls.
  const call = vi.fn(async () => pages.shift());
  const lines = await new XrplRpcApi({ call } as never).getAccountLines('rMine');
  expect(lines.map(({ account }) => account)).toEqual(['rStranger', 'rIssuer']);
  expect(call).toHaveBeenLastCalledWith('account_lines', [expect.objectContaining({ marker: 'more' })]);
});

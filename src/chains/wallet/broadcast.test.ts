import { expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { getCoinEndpoint } from '@/services/backend/coinEndpoint';
import { isInHistory } from './broadcast';

test.each([50, 20])(
  'a payment is found although others’ transactions fill the first page, of %i',
  async size => {
    const txs = Array.from({ length: size }, (_, index) => ({ txId: `stranger ${index}` })).concat({
      txId: 'AB',
    });
    vi.spyOn(getCoinEndpoint(), 'post').mockImplementation(async body => {
      const { from } = (body as { variables: { arg: [{ pagination: { from: number } }] } }).variables.arg[0]
        .pagination;
      const infoList = [{ txs: txs.slice(from, from + size) }];
      return { data: { data: { getWallets: [{ infoList }] } }, headers: {} } as never;
    });
    expect(await isInHistory(CoinType.BTC86, 'bc1', 'ab')).toBe(true);
  },
);

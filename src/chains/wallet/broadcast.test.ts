import { expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { getCoinEndpoint } from '@/services/backend/coinEndpoint';
import { isInHistory } from './broadcast';

test('a payment is found although others’ transactions fill the first page', async () => {
  const strangers = Array.from({ length: 50 }, (_, index) => ({ txId: `stranger ${index}` }));
  const post = vi.spyOn(getCoinEndpoint(), 'post');
  for (const txs of [strangers, [{ txId: 'AB' }]])
    post.mockResolvedValueOnce({
      data: { data: { getWallets: [{ infoList: [{ txs }] }] } },
      headers: {},
    } as never);
  expect(await isInHistory(CoinType.BTC86, 'bc1', 'ab')).toBe(true);
});

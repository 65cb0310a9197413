import { afterEach, expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { Config } from '@/platform/config/config';
import { store } from '@/state/store';
import { fetchDappList } from './fetchDappList';

afterEach(() => vi.restoreAllMocks());

const answer = (body: string) =>
  vi.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response(body));

test('the list of web applications is kept, and a failed request changes nothing of it', async () => {
  vi.spyOn(Config, 'getMrvApiToken').mockReturnValue('a-token');
  const request = answer(
    JSON.stringify([
      {
        dapp_name: 'Swap',
        dapp_url: 'https://swap.example',
        logo_url: 'https://swap.example/logo',
        blockchain: ['Ethereum', 'constructor', 'Solana'],
      },
    ]),
  );
  await store.dispatch(fetchDappList());
  const [url, options] = request.mock.calls[0] ?? [];
  expect(url).toBe(`${Config.getMrvApiUrl()}/static/dapp-list`);
  expect(options?.headers).toMatchObject({ 'x-token': 'a-token', 'x-app-platform': expect.any(String) });

  const list = [
    {
      name: 'Swap',
      url: 'https://swap.example',
      logoUrl: 'https://swap.example/logo',
      network: [CoinType.ETH, CoinType.SOL],
    },
  ];
  expect(store.getState().domain.browser.dappWebsites).toEqual(list);

  for (const body of ['<html>', '{"error":"busy"}']) {
    answer(body);
    expect((await store.dispatch(fetchDappList())).type).toBe('browser/fetchDappList/rejected');
  }
  expect(store.getState().domain.browser.dappWebsites).toEqual(list);
});

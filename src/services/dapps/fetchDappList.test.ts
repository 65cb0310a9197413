/*
 * Dispatches the real thunk against simulated services and checks the request's headers, the list
 * that reaches the store, and that later unusable answers leave it alone. The order matters: the
 * failures are judged by the list that the first request stored.
 */
import { startTestServices } from 'simulators/services/testing';
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { Config } from '@/platform/config/config';
import { store } from '@/state/store';
import { fetchDappList } from './fetchDappList';

let services: Awaited<ReturnType<typeof startTestServices>>;

beforeAll(async () => {
  services = await startTestServices();
});
beforeEach(() => services.reset());
afterAll(() => services.close());

/**
 * With status 200 the request itself succeeds, so only the body decides what happens.
 */
const answer = (body: unknown) => services.fail({ path: '/api/static/dapp-list', status: 200, body });

/**
 * "constructor" is a name that plain objects inherit, so looking it up in one would find a
 * function. It must be dropped, like the null.
 */
const swap = {
  dapp_name: 'Swap',
  dapp_url: 'https://swap.example',
  logo_url: 'https://swap.example/logo',
  blockchain: ['Ethereum', 'constructor', 'Solana', null],
};

test('the list of dApps is cached, and a failed request keeps it', async () => {
  vi.spyOn(Config, 'getMrvApiToken').mockReturnValue('a-token');
  // Two of the four entries survive. The one without a name and the null are dropped; the last one
  // only loses its unusable logo and chains.
  await answer([{ ...swap, dapp_name: null }, null, swap, { ...swap, blockchain: null, logo_url: 7 }]);
  await store.dispatch(fetchDappList());
  const [request] = await services.requests();
  expect(request?.headers).toMatchObject({ 'x-token': 'a-token', 'x-app-platform': expect.any(String) });

  const list = [
    {
      name: 'Swap',
      url: 'https://swap.example',
      logoUrl: 'https://swap.example/logo',
      network: [CoinType.ETH, CoinType.SOL],
    },
    { name: 'Swap', url: 'https://swap.example', network: [] },
  ];
  expect(store.getState().domain.browser.dappWebsites).toEqual(list);

  // Neither body is a list, so the thunk must reject although the status is 200.
  for (const body of ['<html>', { error: 'busy' }]) {
    await services.reset();
    await answer(body);
    expect((await store.dispatch(fetchDappList())).type).toBe('browser/fetchDappList/rejected');
  }
  expect(store.getState().domain.browser.dappWebsites).toEqual(list);
});

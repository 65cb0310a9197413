/*
 * Starts the simulated services once for all tests and closes them at the end. The first two tests
 * send real HTTP requests to check which ones a planned failure hits, while the last calls the
 * deposit code directly.
 */
import { isValidPublicKey } from 'coin-packages/solana/keys';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { controlServices } from './control';
import { newDeposit } from './swap/deposits';
import { startTestServices } from './testing';

let services: Awaited<ReturnType<typeof startTestServices>>;
beforeAll(async () => {
  services = await startTestServices();
});
afterAll(() => services.close());

test('callers with their own names don’t see each other’s requests and failures', async () => {
  const one = controlServices(`${services.url}/for/one`);
  const other = controlServices(`${services.url}/for/other`);
  await one.fail({ path: '/files', status: 503, times: 1 });
  const ask = async ({ url }: { url: string }) =>
    (await fetch(`${url}/files/quendalion-app-info.json`)).status;
  // The calls run one after another, so the first uses up the single failure: 503, then 200. The
  // other name never had one.
  expect([await ask(one), await ask(one), await ask(other)]).toEqual([503, 200, 200]);
  expect([await one.requests(), await other.requests()].map(({ length }) => length)).toEqual([2, 1]);
});

test('a failure can be limited to requests that contain a text', async () => {
  await services.fail({ path: '/analytics', contains: 'this one', status: 500 });
  const send = async (body: string) =>
    (await fetch(`${services.url}/analytics/track`, { method: 'POST', body })).status;
  expect([await send('this one'), await send('another')]).toEqual([500, 200]);
});

test('an order’s address on Solana is a key, which can hold tokens', () => {
  // Twenty seeds, as only about half of all bare hashes are keys and one seed could pass by luck.
  const addresses = Array.from({ length: 20 }, (_, order) => newDeposit('SOL', String(order)).address);
  expect(addresses.filter(address => !isValidPublicKey(address))).toEqual([]);
});

/*
 * Runs a small HTTP server in place of a node and checks how the providers treat its answers. The
 * path of a request selects the behaviour: a refusal, a busy node, a reply that never ends, or
 * else the result 0x1. The proxy URL is redirected to the same server, so requests for official
 * chains arrive here too. All tests share the server and its log of requests, and the test of the
 * headers reads the first two entries, so it must stay the first to send any.
 */
import { createServer, type IncomingHttpHeaders } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { Config } from '@/platform/config/config';
import { prepareDatabase } from '@/platform/database';
import { getCustomEvmService } from '@/services/coins/customEvmService';
import { isUnanswered } from '@/services/http/unanswered';
import { EvmProviderFactory, getEvmProviderRegistry } from './provider';

/**
 * Set by the first busy request and shared by all pauses. `ask(11)` starts the second and fails at
 * once, as 11 seconds exceed the limit of 10; `ask(1)` is refused, waits its second, and then
 * comes late enough.
 */
let freeAt: number | undefined;
const seen: { url?: string; headers: IncomingHttpHeaders }[] = [];
const node = createServer((request, response) => {
  seen.push({ url: request.url, headers: request.headers });
  if (request.url === '/refuses') {
    response.statusCode = 400;
    response.end('{"jsonrpc":"2.0","id":1,"error":{"code":-32000,"message":"nonce too low"}}');
    return;
  }
  const [, pause] = request.url?.split('/busy/') ?? [];
  if (pause) freeAt ??= Date.now() + 1000;
  if (pause && Date.now() < Number(freeAt)) {
    response.writeHead(429, { 'Retry-After': pause });
    response.end('{"jsonrpc":"2.0","id":1,"error":{"code":429,"message":"Slow down"}}');
    return;
  }
  // This sends the headers and half of the body. For `/silent` the rest never follows, so a limit
  // that ends with the headers wouldn't help.
  response.write('{"jsonrpc":"2.0","id":1,');
  if (request.url !== '/silent') response.end('"result":"0x1"}');
});

beforeAll(async () => {
  await prepareDatabase();
  await new Promise<void>(resolve => {
    node.listen(0, '127.0.0.1', resolve);
  });
  const { port } = node.address() as AddressInfo;
  vi.spyOn(Config, 'getProxyApiUrl').mockReturnValue(`http://127.0.0.1:${port}/proxy/`);
  const rpcUrl = `http://127.0.0.1:${port}/own`;
  // Has the ID of an official chain on purpose: if it took precedence, the first request would
  // arrive at `/own`.
  getCustomEvmService().createOrUpdate({ chainId: 1, name: 'Copy', symbol: 'X', rpcUrl });
  getCustomEvmService().createOrUpdate({ chainId: 4242, name: 'Own', symbol: 'X', rpcUrl });
});

afterAll(() => void node.close());

test('only the maker’s node proxy gets the identification headers, not a custom node', async () => {
  for (const chainId of [1, 4242])
    await getEvmProviderRegistry().getOrCreateByChainId(chainId).send('eth_gasPrice', []);
  const [proxy, own] = seen;
  expect(proxy).toMatchObject({ url: '/proxy/web3/1/submission', headers: { 'mrv-client': 'quendalion' } });
  expect(proxy?.headers).toHaveProperty('x-install-id');
  expect(own?.url).toBe('/own');
  expect(Object.keys(own?.headers ?? {}).filter(name => /^(x-|mrv)/.test(name))).toEqual([]);
});

test('a refusal is read although it comes with an HTTP error status', async () => {
  const { port } = node.address() as AddressInfo;
  const provider = EvmProviderFactory.createByUrl(`http://127.0.0.1:${port}/refuses`);
  await expect(provider.send('eth_sendRawTransaction', ['0x'])).rejects.toMatchObject({
    code: 'NONCE_EXPIRED',
  });
});

test('each URL has one provider, and an unknown chain none', () => {
  const registry = getEvmProviderRegistry();
  // A token of a custom chain leads to its main coin, and so to the same URL and the same object.
  expect(registry.getOrCreateByChainId(4242)).toBe(registry.getOrCreateByCoinType('CustomEvm=4242:0xab'));
  expect(() => EvmProviderFactory.getUrlByChainId(77)).toThrow('cannot find customEvm by chainId: 77');
});

test('a node that falls silent in the middle of its answer is given up', async () => {
  const provider = EvmProviderFactory.createByUrl(`${Config.getProxyApiUrl().replace('/proxy/', '')}/silent`);
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  // The expectation is attached before the clock moves, so the rejection never goes unhandled.
  const isGivenUp = expect(provider.send('eth_blockNumber', [])).rejects.toThrow('request timeout');
  await vi.advanceTimersByTimeAsync(30_000);
  vi.useRealTimers();
  await isGivenUp;
});

test('a busy node is asked again after the seconds that it names, if these are few', async () => {
  const { port } = node.address() as AddressInfo;
  const ask = (pause: number) =>
    EvmProviderFactory.createByUrl(`http://127.0.0.1:${port}/busy/${pause}`).send('eth_gasPrice', []);
  await expect(ask(11)).rejects.toSatisfy(isUnanswered);
  expect(await ask(1)).toBe('0x1');
});

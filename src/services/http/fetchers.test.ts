/*
 * Runs the REST and JSON-RPC clients against simulated services and checks what a caller sees: the
 * shape of a failure, cancelling, query parameters, which JSON-RPC replies count as results, and
 * which hosts receive the identification headers. A test first tells the simulator with
 * `services.fail` how to answer a path, for successes too, then makes the call and, where the
 * request itself matters, reads it back with `services.requests`. One set of services serves the
 * whole run and is reset before each test, so no test can build on the faults or recorded requests
 * of another.
 */
import { startTestServices } from 'simulators/services/testing';
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { Config } from '@/platform/config/config';
import { AxiosFetcher } from './axiosFetcher';
import {
  attachMrvHeaderInterceptor,
  attachMrvHeaderInterceptorForUrl,
  getMrvHttpHeaderObj,
  getNodeProxyHeaders,
  getNodeProxyHeadersForUrl,
  isMrvProxyUrl,
} from './makerHeaders';
import { RPCFetcher } from './rpcFetcher';

/**
 * Assigned in `beforeAll`, so its URL can be read only once the tests run, not while the module
 * loads.
 */
let services: Awaited<ReturnType<typeof startTestServices>>;

beforeAll(async () => {
  services = await startTestServices();
});
beforeEach(() => services.reset());
afterAll(() => services.close());

/**
 * The base URL has a path of its own: `/refuses` is requested as `/somebody/refuses`, which is the
 * path that the faults are set for.
 */
const fetcher = () => new AxiosFetcher(`${services.url}/somebody`, { headers: { 'x-key': 'k' } });

test('every failure is a FetcherError; without a response it has neither code nor body', async () => {
  await services.fail({ path: '/somebody/refuses', status: 409, body: { error: { code: 7 } } });
  // A dropped connection gives axios an error without `response`, so `packageError` has neither a
  // status nor a body to copy.
  await services.fail({ path: '/somebody/drops', drop: true });
  await expect(fetcher().get('/refuses')).rejects.toMatchObject({
    name: 'FetcherError',
    httpCode: 409,
    errorBody: { error: { code: 7 } },
  });
  await expect(fetcher().post('/drops')).rejects.toMatchObject({
    name: 'FetcherError',
    httpCode: undefined,
    errorBody: undefined,
  });
});

test('a request cancelled by its caller is marked as cancelled', async () => {
  await services.fail({ path: '/somebody', delay: 5000, status: 200 });
  const controller = new AbortController();
  // Not awaited yet: the abort has to come while the reply is still held back by the delay.
  const asked = fetcher().get('/late', {}, { signal: controller.signal });
  // On a busy machine, it would otherwise arrive during the next test.
  await expect.poll(() => services.requests()).toHaveLength(1);
  // axios rejects with its own cancellation error, which `packageError` turns into the message
  // 'Aborted'. `isUnanswered` relies on that message too.
  controller.abort();
  await expect(asked).rejects.toMatchObject({ name: 'FetcherError', message: 'Aborted' });
});

test('query parameters in the options replace those of the call', async () => {
  await services.fail({ path: '/somebody', status: 200, body: {} });
  await fetcher().get('/a', { own: 1 }, { headers: { 'x-more': 'm' } });
  // The two sets aren't merged: `own` is dropped altogether, and the query is `other=2` alone.
  await fetcher().delete('/b', { own: 1 }, { params: { other: 2 } });
  expect(await services.requests()).toMatchObject([
    { query: 'own=1', headers: { 'x-key': 'k', 'x-more': 'm' } },
    { method: 'DELETE', query: 'other=2' },
  ]);
});

// All of these come with HTTP status 200, so `handleRpcResponse` alone has to find the failure.
// The first row has an `error` and a `result`: the error is looked at first, and its code and data
// are copied to a plain Error.
test.each([
  [
    'an error counts before a result',
    { error: { message: 'no', code: 3, data: 'd' }, result: 1 },
    { message: 'no', code: 3, data: 'd' },
  ],
  [
    'a relay’s own failure',
    { status_code: 502 },
    { name: 'FetcherError', message: 'RPC Error', httpCode: 502 },
  ],
  ['null is no answer', { result: null }, { message: 'RPC call returned null result' }],
])('JSON-RPC: %s', async (_, body, error) => {
  await services.fail({ path: '/proxy', status: 200, body });
  await expect(
    new RPCFetcher(`${Config.getProxyApiUrl()}web3/tron/submission`).call('m'),
  ).rejects.toMatchObject(error);
});

// `readErrorStatus` takes a body for the node's reply only if its `error` is an object. So status
// 400 with such an object ends in the node's own code -31000, while 502 with the text 'Bad
// gateway' stays a FetcherError with its HTTP code.
test('JSON-RPC: an error status has the node’s reply in its body, or none', async () => {
  const call = () => new RPCFetcher(`${services.url}/somebody`).call('m');
  await services.fail({ path: '/somebody', status: 400, body: { error: { code: -31000, message: 'no' } } });
  await expect(call()).rejects.toMatchObject({ name: 'Error', message: 'no', code: -31000 });
  await services.reset();
  await services.fail({ path: '/somebody', status: 502, body: { error: 'Bad gateway' } });
  await expect(call()).rejects.toMatchObject({ name: 'FetcherError', httpCode: 502 });
});

// Only null is refused as a result. A check for truthiness would turn 0, false and the empty text
// into failures.
test.each([[0], [false], ['']])('JSON-RPC: %j is a valid reply', async result => {
  await services.fail({ path: '/proxy', status: 200, body: { result } });
  await expect(
    new RPCFetcher(`${Config.getProxyApiUrl()}web3/tron/submission`, {}, 'one').call('m', [1]),
  ).resolves.toBe(result);
  expect(await services.requests()).toMatchObject([
    { path: '/proxy/web3/tron/submission', body: { jsonrpc: '2.0', method: 'm', params: [1], id: 'one' } },
  ]);
});

test('the node proxy is known by its whole base URL', () => {
  // Without its final slash, the base is no match, and neither is the same text followed by `2`:
  // the comparison includes the slash.
  const base = Config.getProxyApiUrl().slice(0, -1);
  expect([`${base}/web3/zcash/submission`, base, `${base}2/web3`, '', undefined].map(isMrvProxyUrl)).toEqual([
    true,
    false,
    false,
    false,
    false,
  ]);
});

test('only the maker’s services get its identification headers', async () => {
  await services.fail({ path: '/', status: 200, body: { result: 1 } });
  const urls = [`${Config.getProxyApiUrl()}web3/1/submission`, `${services.url}/a-users-own-node`];
  // Both clients are set up in the same way, so only the URL can make the difference. The requests
  // are sent one after another, since they are told apart by their order below.
  for (const url of urls) {
    const client = new RPCFetcher(url, { headers: getNodeProxyHeadersForUrl(url) });
    attachMrvHeaderInterceptorForUrl(client.axiosInstance);
    await client.call('eth_chainId');
  }
  const maker = new AxiosFetcher(Config.getMrvApiUrl());
  attachMrvHeaderInterceptor(maker.axiosInstance);
  await maker.get('/static/dapp-list');

  const identification = await getMrvHttpHeaderObj();
  const [proxy, stranger, rest] = await services.requests();
  // The proxy's client gets `mrv-client` as a fixed header and the identification from the
  // interceptor. The REST client has only the interceptor.
  expect(proxy?.headers).toMatchObject({ ...identification, 'mrv-client': 'quendalion' });
  expect(rest?.headers).toMatchObject(identification);
  const told = Object.keys(stranger?.headers ?? {});
  // Compares names, not values: even an empty identification header would count as told.
  expect(told.filter(name => name in identification || name.startsWith('mrv'))).toEqual([]);
});

test('each caller gets its own copy of the headers', () => {
  // If the object were shared, this change would show in the headers of every later caller.
  getNodeProxyHeaders()['mrv-client'] = 'changed';
  expect(getNodeProxyHeaders()['mrv-client']).toBe('quendalion');
});

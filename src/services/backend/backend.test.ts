import { strFromU8, strToU8, zipSync } from 'fflate';
import { startTestServices } from 'simulators/services/testing';
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { type ReportOptions, setReportClient } from '@/platform/errorReports/sentryWrapper';
import { MINUTE } from '@/utils/time';
import { gql } from './gql';
import { getCoinGqlClient } from './gqlClient';
import { request } from './request';
import { SystemErrorUtils } from './systemErrors';
import { type Asset, getBalances, getExchangeRates } from './walletQueries';

const ETH = '0x9858EfFD232B4033E47d90003D41EC34EcaEda94';
const assets: Asset[] = [
  { cryptoCurrency: 'ETH', addresses: [ETH] },
  { cryptoCurrency: 'XRP', addresses: ['rHsMGQEkVNJmpGWs8XUBoTBiAAbwxZN5v3'] },
];
const query = gql<{ arg: Asset[] }>`query ($arg: [Asset]) {
  getWallets(assetList: $arg) { cryptoCurrency }
}`;

let services: Awaited<ReturnType<typeof startTestServices>>;
const captureError = vi.fn<(error: Error, options: ReportOptions) => void>();

beforeAll(async () => {
  services = await startTestServices();
  setReportClient({ captureError, captureMessage() {}, setTags() {}, nativeCrash() {} });
});
beforeEach(async () => {
  captureError.mockClear();
  await services.reset();
});
afterAll(() => services.close());

const refuse = (coin: string, message: string) =>
  services.fail({ path: '/api', refusals: [{ field: 'getWallets', coin, message }] });

test('a partial reply reaches the caller unchanged, and its error is reported once', async () => {
  await refuse('XRP', 'node down');
  const reply = await request({ query, variables: { arg: assets } });
  expect(reply.data).toEqual({ getWallets: [{ cryptoCurrency: 'ETH' }, null] });
  expect(reply.errors).toMatchObject([{ message: 'node down' }]);
  expect(captureError).toHaveBeenCalledTimes(1);
  expect(captureError.mock.calls[0]).toMatchObject([
    { message: 'Marovel GQL request failed' },
    {
      tags: { query: 'getWallets' },
      extras: {
        message: 'Marovel GQL failed. errorMessage=node down',
        traceId: expect.stringMatching(/^0{31}[1-9a-f]$/),
        statusCode: 200,
      },
    },
  ]);
});

test('errors about the removed coin BNB aren’t reported', async () => {
  const reply = await request({ query, variables: { arg: [{ cryptoCurrency: 'BNB' }] } });
  expect(reply.errors).toMatchObject([{ message: 'Unsupported coin/token: BNB' }]);
  expect(captureError).not.toHaveBeenCalled();
});

test.each([
  ['a refusal', { status: 503 }],
  ['a dropped connection', { drop: true }],
  ['an answer that comes too late', { delay: 300 }],
])('%s becomes a request error', async (_, fault) => {
  await services.fail({ path: '/api', ...fault });
  await expect(request({ query, variables: { arg: assets } }, 100)).rejects.toMatchObject({
    name: 'SystemError',
    stateCode: '101',
    extraData: { message: 'Marovel GQL - bad request', request: { variables: { arg: assets } } },
  });
});

test('each caller decides how an error in the reply is handled', async () => {
  const client = getCoinGqlClient();
  await refuse('XRP', 'node down');
  const variables = { arg: assets };
  const partial = [{ cryptoCurrency: 'ETH' }, null];
  expect(await client.queryDataAndErrors({ query, variables })).toMatchObject({
    data: { getWallets: partial },
    errors: [{ message: 'node down' }],
    error: { graphQLErrors: [{ message: 'node down' }] },
  });
  expect(await client.queryDataAndIgnoreErrors({ query, variables })).toEqual({
    data: { getWallets: partial },
  });
  await expect(client.queryDataOrThrow({ query, variables })).rejects.toThrow('node down');
});

test('a cancelled request isn’t reported as an error', async () => {
  await services.fail({ path: '/api', delay: 5000 });
  const controller = new AbortController();
  const context = { fetchOptions: { signal: controller.signal } };
  const asked = getCoinGqlClient().queryDataOrThrow({ query, variables: { arg: assets }, context });
  setTimeout(() => controller.abort(), 20);
  await expect(asked).rejects.toThrow('Aborted');
  expect(captureError).not.toHaveBeenCalled();
});

test('files are uploaded beside the variables, with their progress', async () => {
  const upload = gql<{ fileInput: object }>`mutation uploadLogFiles($fileInput: FileInput!) {
    uploadLogFiles(fileInput: $fileInput) { status { success error } filename mimetype }
  }`;
  const onProgress = vi.fn();
  const file = {
    uri: `data:application/zip;base64,${btoa(strFromU8(zipSync({ 'a.log': strToU8('x'.repeat(1000)) }, { level: 0 }), true))}`,
    type: 'application/zip',
    name: 'logs.zip',
  };
  const { data } = await getCoinGqlClient().upload({
    query: upload,
    variables: { fileInput: { files: [file], email: 'a@example.com' } },
    onProgress,
  });
  expect(data).toEqual({
    uploadLogFiles: [
      { status: { success: true, error: null }, filename: 'logs.zip', mimetype: 'application/zip' },
    ],
  });
  const { loaded, total } = onProgress.mock.lastCall?.[0] ?? {};
  expect(loaded).toBeGreaterThan(1000);
  expect(loaded).toBe(total);
});

test('many coins are one request, answered in their order', async () => {
  const wallets = await getBalances(assets);
  expect(wallets.map(wallet => wallet?.infoList?.[0]?.balance)).toEqual(['3.482', '1502.75']);
  expect(await services.requests('/api')).toHaveLength(1);
});

test('a coin without a price has the rate 0', async () => {
  const rates = await getExchangeRates(['BTC', 'ARETH_SEPOLIA'].map(cryptoCurrency => ({ cryptoCurrency })));
  expect(rates).toEqual([
    {
      cryptoCurrency: 'BTC',
      exchangeRate: expect.stringMatching(/^\d{5,6}(\.\d+)?$/),
      usdRateStatus: 'haveData',
    },
    { cryptoCurrency: 'ARETH_SEPOLIA', exchangeRate: '0', usdRateStatus: 'notSupported' },
  ]);
});

test('the trace ID is the part before the first slash', () => {
  expect(SystemErrorUtils.parseTraceId({ 'X-Cloud-Trace-Context': 'abc/12;o=1' })).toBe('abc');
  expect(SystemErrorUtils.parseTraceId(undefined)).toBe('0'.repeat(32));
});

test.each([200, 400])(
  'a chain unknown to the backend leaves the other coins’ balances, status %i',
  async status => {
    vi.resetModules();
    const { getBalances } = await import('./walletQueries');
    const wanted = [...assets, { cryptoCurrency: 'FLR', addresses: [ETH] }, ...assets];
    await services.fail({ path: '/api', unknownChain: 'FLR', status });
    const ask = async () => (await getBalances(wanted)).map(wallet => wallet?.cryptoCurrency);
    expect(await ask()).toEqual(['ETH', 'XRP', undefined, 'ETH', 'XRP']);
    // From then on, the unknown one is left out.
    expect(await services.requests('/api')).toHaveLength(2);
    expect(await ask()).toEqual(['ETH', 'XRP', undefined, 'ETH', 'XRP']);
    expect(await services.requests('/api')).toHaveLength(3);
    // After some minutes, it may be known.
    await services.reset();
    vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 11 * MINUTE });
    expect(await ask()).toEqual(['ETH', 'XRP', 'FLR', 'ETH', 'XRP']);
    vi.useRealTimers();
  },
);

test('a busy backend’s refusals cost no coin once it answers again', async () => {
  vi.resetModules();
  const { getBalances } = await import('./walletQueries');
  const body = { errors: [{ message: 'Too many requests' }] };
  await services.fail({ path: '/api', status: 200, body, times: 1 });
  await expect(getBalances(assets)).rejects.toThrow();
  expect((await getBalances(assets)).map(wallet => wallet?.cryptoCurrency)).toEqual(['ETH', 'XRP']);
  expect(await services.requests('/api')).toHaveLength(2);
});

test('beside an unknown chain, the failure of one coin isn’t blamed on another', async () => {
  vi.resetModules();
  const { request: send } = await import('./request');
  await services.fail({ path: '/api', unknownChain: 'FLR' });
  await services.fail({
    path: '/api',
    refusals: [{ field: 'getWallets', coin: 'XRP', message: 'node down' }],
  });
  const reply = await send({ query, variables: { arg: [{ cryptoCurrency: 'FLR' }, ...assets] } });
  expect(reply).toMatchObject({
    data: { getWallets: [null, { cryptoCurrency: 'ETH' }, null] },
    errors: [{ message: 'node down', path: ['getWallets', 2] }],
  });
});

test('a request refused for another reason is an error', async () => {
  vi.resetModules();
  const { getBalances } = await import('./walletQueries');
  await services.fail({ path: '/api', status: 400, body: { errors: [{ message: 'bad day' }] } });
  await expect(getBalances(assets)).rejects.toThrow();
});

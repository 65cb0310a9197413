/*
 * Runs the market data service against simulated backend services and a prepared database. Each
 * test sends coins through `ask`, then checks up to three things: the outputs, the rows that
 * `stored` reads back, and the requests that the simulator recorded. Faults are set with
 * `services.fail` before the question they should affect. The service keeps in memory which coins'
 * charts it has loaded, so whether a question includes charts depends on what was asked before.
 */
import { startTestServices } from 'simulators/services/testing';
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { UsdRateStatus } from '@/database/prices/coinPrice';
import { getCoinPriceRepository } from '@/database/prices/coinPriceRepository';
import { getPricePointRepository } from '@/database/prices/pricePointRepository';
import { prepareDatabase } from '@/platform/database';
import { getMarketDataService } from './marketDataService';
import { getOndoMarketDataService } from './ondoMarketData';

const USDT = 'C2:0xdac17f958d2ee523a2206206994597c13d831ec7';
let services: Awaited<ReturnType<typeof startTestServices>>;

beforeAll(async () => {
  services = await startTestServices();
  await prepareDatabase();
});
// The tests count requests from zero, and some faults have no `times` limit, so both must be gone
// before the next test.
beforeEach(() => services.reset());
afterAll(() => services.close());

const ask = (...coinTypes: CoinType[]) => getMarketDataService().getMarketData(coinTypes);
const stored = (coinType: CoinType) => getCoinPriceRepository().findOneByFilter({ coinType });

test('without coins, no request is sent', async () => {
  expect(await ask()).toEqual([]);
  expect(await services.requests()).toEqual([]);
});

test('prices are returned in the requested order, and stored with their charts', async () => {
  const outputs = await ask(
    CoinType.BNB,
    'CustomEvm=1:0xdac17f958d2ee523a2206206994597c13d831ec7',
    CoinType.BTC86,
    USDT,
  );
  expect(outputs.map(({ coinType, usdRateStatus }) => [coinType, usdRateStatus])).toEqual([
    [CoinType.BNB, UsdRateStatus.NotSupported],
    ['CustomEvm=1:0xdac17f958d2ee523a2206206994597c13d831ec7', UsdRateStatus.HaveData],
    [CoinType.BTC86, UsdRateStatus.HaveData],
    [USDT, UsdRateStatus.HaveData],
  ]);
  const [, , bitcoin] = outputs;
  // These are the limits in the query: 48 points of half an hour make a day, 56 of 3 hours a week,
  // 60 of 12 hours 30 days.
  expect(
    [bitcoin?.priceHistory1D, bitcoin?.priceHistory1W, bitcoin?.priceHistory1M].map(list => list?.length),
  ).toEqual([48, 56, 60]);
  expect(stored(CoinType.BTC86)?.usdRate).toBe(bitcoin?.exchangeRate);
  expect(Math.round(Number(stored(USDT)?.usdRate))).toBe(1);
  const points = getPricePointRepository()
    .queryPricePoints()
    .filter(({ coinType }) => coinType === CoinType.BTC86);
  expect(points).toHaveLength(48 + 56 + 60 + 1);
  // One question for the coins, one for the user's networks, one for the stocks.
  expect(await services.requests('/api')).toHaveLength(3);
});

test('a silent issuer holds up no price', async () => {
  // The answer would take 60 seconds, but the service waits 3 for the issuer and then goes on with
  // an empty list. The test's own limit of 10 seconds lies between the two.
  await services.fail({ path: '/api', contains: 'ondoMarketData', delay: 60_000 });
  const [ether] = await ask(CoinType.ETH);
  expect(Number(ether?.exchangeRate)).toBeGreaterThan(0);
}, 10_000);

test('a coin of another release fails alone', async () => {
  // An exception inside a data source fails the whole list it was given, so unknown coins must not
  // share a source with ETH. A message marks a failed output.
  const outputs = await ask('NEWCOIN', CoinType.ETH, 'C2:');
  expect(outputs.map(({ coinType, message }) => [coinType, !message])).toEqual([
    ['NEWCOIN', false],
    [CoinType.ETH, true],
    ['C2:', false],
  ]);
});

test('a coin’s price and page share one request to its issuer when they load together', async () => {
  const askIssuer = () => getOndoMarketDataService().getOndoMarketData([CoinType.XRP]);
  const countQuestions = async () =>
    (await services.requests('/api')).filter(({ body }) => JSON.stringify(body).includes('ondoMarketData('))
      .length;
  await Promise.all([ask(CoinType.XRP), askIssuer()]);
  expect(await countQuestions()).toBe(1);
  // Only a request still under way is shared. Once it has been answered, the next question is sent
  // anew.
  await askIssuer();
  expect(await countQuestions()).toBe(2);
});

test('charts are requested at most every half hour, and kept', async () => {
  const [first] = await ask(CoinType.DOGE);
  const [again] = await ask(CoinType.DOGE);
  expect(again?.priceHistory1D).toEqual(first?.priceHistory1D);
  const asked = (await services.requests('/api')).map(({ body }) => JSON.stringify(body));
  // The filter leaves out the issuer's requests. The pattern skips `$charts: Boolean!` in the
  // query text and finds the variable, as in `"charts":true`.
  expect(
    asked.filter(body => body.includes('priceUsd')).map(body => /charts\W+(true|false)/.exec(body)?.[1]),
  ).toEqual(['true', 'false']);
});

test('charts that didn’t come with the prices are requested again', async () => {
  const body = { data: { getWallets: [{ marketData: { priceUsd: '50' } }] } };
  // The one faked answer has a price but no charts, so the service doesn't note them as loaded.
  // The second question asks for charts again and reaches the simulator's usual answer.
  await services.fail({ path: '/api', contains: 'priceUsd', status: 200, body, times: 1 });
  const [first] = await ask(CoinType.LTC);
  const [again] = await ask(CoinType.LTC);
  expect([first, again].map(output => output?.priceHistory1D?.length)).toEqual([undefined, 48]);
});

test.each([
  [
    'one coin that fails',
    { refusals: [{ field: 'getWallets', coin: 'BTC', message: 'node down' }] },
    'node down',
  ],
  ['a dead backend', { status: 502 }, 'FetcherError: Request failed with status code 502'],
  [
    'a short answer',
    { contains: 'priceUsd', status: 200, body: { data: { getWallets: [] } } },
    'results count mismatch: Expected 2, but got 0.',
  ],
  [
    'a price of 0',
    {
      contains: 'priceUsd',
      status: 200,
      body: { data: { getWallets: [{ marketData: { priceUsd: 0 } }, { marketData: { priceUsd: '0.0' } }] } },
    },
    undefined,
  ],
])('%s leaves the last price', async (_, fault, message) => {
  // This has to succeed before the fault is set, so that there is a price to keep.
  await ask(CoinType.BTC86, CoinType.ETH);
  const known = stored(CoinType.BTC86);
  await services.fail({ path: '/api', ...fault });
  const [bitcoin] = await ask(CoinType.BTC86, CoinType.ETH);
  // A price of 0 counts as no price, not as a failure, so that case has no message.
  if (message) expect(bitcoin?.message).toContain(message);
  expect(stored(CoinType.BTC86)).toEqual(known);
});

test('a stock has its issuer’s price, but only where the market has one at all', async () => {
  const price = { value: '181.5', changePercentage: null };
  // The entries name no coin and belong to the requested ones by position: USDT, ARETH_SEPOLIA,
  // ETH. The third has another issuer, so its price must not be taken over.
  const body = {
    data: {
      ondoMarketData: [
        { issuer: 'ONDO', price },
        { issuer: 'ONDO', price },
        { issuer: 'X', price },
      ],
    },
  };
  await services.fail({ path: '/api', contains: 'ondoMarketData', status: 200, body });
  const [stock, without, other] = await ask(USDT, CoinType.ARETH_SEPOLIA, CoinType.ETH);
  expect(stock).toMatchObject({ exchangeRate: '181.5', priceChangeIn24Hours: undefined });
  expect(stored(USDT)?.usdRate).toBe('181.5');
  // The output carries the issuer's price, but its status stays that of the market, and no price
  // is stored.
  expect(without).toMatchObject({ exchangeRate: '181.5', usdRateStatus: UsdRateStatus.NotSupported });
  expect(stored(CoinType.ARETH_SEPOLIA)?.usdRate).toBeUndefined();
  expect(other?.exchangeRate).not.toBe('181.5');
});

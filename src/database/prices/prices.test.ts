/*
 * Checks how replies with prices and charts are stored and read back, with both repositories
 * working on one database that is new for each test. Replies made by `output` go in together with
 * an explicit time, so rounding to chart intervals and deletion by age give the same result on
 * every run.
 */
import { beforeEach, expect, test } from 'vitest';
import { createTestRealm } from '../testing';
import { AssetTag, type MarketDataOutput, UsdRateMap, UsdRateStatus } from './coinPrice';
import { CoinPriceRepository } from './coinPriceRepository';
import { PricePointRepository } from './pricePointRepository';

let prices: CoinPriceRepository;
let points: PricePointRepository;

beforeEach(async () => {
  const realm = await createTestRealm();
  prices = new CoinPriceRepository(realm);
  points = new PricePointRepository(realm);
});

const TOKEN = '3C:0x01';

/**
 * A complete, successful reply for one coin; `changes` is spread last and so wins over the
 * defaults. The first test expects only the stock tag back, so 'unknown' has to be dropped.
 */
const output = (coinType: string, changes: Partial<MarketDataOutput> = {}): MarketDataOutput => ({
  coinType,
  exchangeRate: '3140.52',
  usdRateStatus: UsdRateStatus.HaveData,
  priceChangeIn24Hours: '2.41',
  assetTags: ['STOCK', 'unknown'],
  ...changes,
});

test('after a failed request the last price stays; a reply without a rate removes a token’s price', () => {
  prices.createOrUpdateCoinPrices([output('3C'), output(TOKEN), output('90')], new Date(1000));
  const failed = output('3C', { message: 'no answer', exchangeRate: '0' });
  // Both get the same status, yet only the token loses its rate: '90' is still expected at 3140.52
  // below.
  const unsupported = [TOKEN, '90'].map(coinType =>
    output(coinType, { usdRateStatus: UsdRateStatus.NotSupported }),
  );
  prices.createOrUpdateCoinPrices([failed, ...unsupported], new Date(2000));
  // The lower-case '3c' must find the record stored as '3C'. Its time is still 1000, so the failed
  // reply didn't even touch the timestamp.
  expect(prices.findOneByFilter({ coinType: '3c' })).toEqual({
    coinType: '3C',
    usdRate: '3140.52',
    priceChange24h: '2.41',
    assetTags: [AssetTag.Stock],
    timestamp: new Date(1000),
  });
  expect(prices.findOneByFilter({ coinType: TOKEN })).toMatchObject({
    usdRate: undefined,
    timestamp: new Date(2000),
  });
  const rates = UsdRateMap.fromCoinPrices(prices.queryCoinPricesByFilter({ coinTypes: [] }));
  expect([rates.get('3c'), rates.get('90')]).toEqual(['3140.52', '3140.52']);
  expect([rates.get(TOKEN), rates.find(TOKEN)]).toEqual(['0', undefined]);
});

/**
 * Cuts the UTC hours and minutes out of the ISO text: 2026-12-22T10:30:00.000Z gives 10:30. The
 * day isn't compared.
 */
const iso = (searchKey: string) =>
  points
    .queryPricePoints()
    .filter(point => point.searchKey === searchKey)
    .map(({ timestamp }) => new Date(timestamp).toISOString().slice(11, 16));

test('a chart’s points lie on whole intervals, followed by the current price', () => {
  const history = { priceHistory1D: [1, 2, 3], priceHistory1W: [4, 5], priceHistory1M: [6] };
  // 10:45 is rounded down to the chart's step and earlier points count back from there: 10:30,
  // 10:00, 09:30 for 1D, and 09:00, 06:00 for 1W.
  points.createOrReplacePricePoints([output('3C', history)], new Date('2026-12-22T10:45:00Z'));
  expect([iso('1D'), iso('1W'), iso('1M'), iso('NOW')]).toEqual([
    ['09:30', '10:00', '10:30'],
    ['06:00', '09:00'],
    ['00:00'],
    ['10:45'],
  ]);
});

test('a chart missing from a reply stays, and the current price comes after the last point', () => {
  // At a whole half hour the last 1D point and NOW share one timestamp, so sorting by time alone
  // wouldn't settle their order.
  const now = new Date('2026-12-22T10:30:00Z');
  points.createOrReplacePricePoints([output('3C', { priceHistory1D: [1], priceHistory1W: [2] })], now);
  points.createOrReplacePricePoints([output('3C', { priceHistory1D: [8, 9] }), output('90')], now);
  expect(points.queryPricePoints().map(({ searchKey, usdRate }) => [searchKey, usdRate])).toEqual([
    ['1W', 2],
    ['1D', 8],
    ['1D', 9],
    ['NOW', 3140.52],
  ]);
});

test('unchanged charts aren’t written again, and those unused for a month are deleted', async () => {
  const realm = await createTestRealm();
  const repository = new PricePointRepository(realm);
  const charts = { priceHistory1D: [1, 2], priceHistory1M: [3] };
  const refresh = (date: string, ...coins: string[]) =>
    repository.createOrReplacePricePoints(
      coins.map(coinType => output(coinType, charts)),
      new Date(`2026-${date}:00Z`),
    );
  refresh('11-01T10:00', '3C', '90');
  const before = repository.queryPricePoints();
  refresh('11-01T10:20', '3C');
  // `includes` compares identity, so an equal copy would count as rewritten. 3C's NOW is absent
  // because its time moved from 10:00 to 10:20; its 1D points still fall on the same half hours.
  const kept = repository.queryPricePoints().filter(point => before.includes(point));
  expect(kept.map(({ coinType, searchKey }) => `${coinType} ${searchKey}`).sort()).toEqual([
    '3C 1D',
    '3C 1D',
    '3C 1M',
    '90 1D',
    '90 1D',
    '90 1M',
    '90 NOW',
  ]);

  refresh('12-22T10:00', '3C');
  const stored = new PricePointRepository(realm).queryPricePoints();
  expect(stored).toEqual(repository.queryPricePoints());
  expect(stored.map(({ coinType, usdRate }) => [coinType, usdRate])).toEqual([
    ['3C', 3],
    ['3C', 1],
    ['3C', 2],
    ['3C', 3140.52],
  ]);
});

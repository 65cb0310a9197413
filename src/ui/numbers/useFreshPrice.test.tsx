/*
 * Checks when a stored price is fresh enough to judge by, and when a trade counts as poor. The
 * price tests run the hook against one test service and one database, prepared once for the file,
 * while the trade tests only calculate.
 */
import { renderHook, waitFor } from '@testing-library/react';
import { startTestServices } from 'simulators/services/testing';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { UsdRateStatus } from '@/database/prices/coinPrice';
import { getCoinPriceRepository } from '@/database/prices/coinPriceRepository';
import { prepareDatabase } from '@/platform/database';
import { MINUTE } from '@/utils/time';
import { isPoorTrade, useFreshPrice } from './useFreshPrice';

let services: Awaited<ReturnType<typeof startTestServices>>;
beforeAll(async () => {
  services = await startTestServices();
  await prepareDatabase();
});
afterAll(() => services.close());

// Fifteen minutes is already too old, because the hook compares with `<`. The age is subtracted
// from now, so -24 * 60 puts the timestamp a day ahead, which fails as well because the hook takes
// the absolute difference.
test.each([
  ['now', 0, '3482'],
  ['fourteen minutes ago', 14, '3482'],
  ['a quarter of an hour ago', 15, undefined],
  ['before the clock was set back by a day', -24 * 60, undefined],
])('nothing is judged by old prices: one of %s', (_, age, expected) => {
  getCoinPriceRepository().createOrUpdateCoinPrices(
    [
      {
        coinType: CoinType.ETH,
        exchangeRate: '3482',
        usdRateStatus: UsdRateStatus.HaveData,
        assetTags: [],
      },
    ],
    new Date(Date.now() - age * MINUTE),
  );
  // Read straight after the first render, so the stored row decides and not a later answer.
  expect(renderHook(() => useFreshPrice(CoinType.ETH)).result.current).toBe(expected);
});

test('a coin that the wallet doesn’t have has a price, too, also after a lost answer', async () => {
  // Only one request fails, so the price arrives only if the hook asks again. Its pause is ten
  // seconds, which the timeout below has to outlast.
  await services.fail({ path: '/', contains: 'LTC', status: 503, times: 1 });
  const { result } = renderHook(() => useFreshPrice(CoinType.LTC));
  await waitFor(() => expect(Number(result.current)).toBeGreaterThan(0), { timeout: 15_000 });
});

test.each([
  ['a hundredth', { amount: '0.0004', price: '87000' }, true],
  ['nothing', { amount: '0', price: '87000' }, true],
  ['a tenth less', { amount: '90', price: '1' }, true],
  ['nearly all', { amount: '90.01', price: '1' }, false],
  ['something without a price', { amount: '0.0004' }, false],
  ['nobody knows how much', { amount: '', price: '87000' }, false],
])('a trade of 100 dollars that brings %s', (_, comes, isPoor) => {
  // The limit is 100 × 0.9 = 90 and is inclusive: 90 is poor, 90.01 isn't.
  expect(isPoorTrade({ amount: '100', price: '1' }, comes, 0.9)).toBe(isPoor);
  expect(isPoorTrade({ amount: '100' }, comes, 0.9)).toBe(false);
});

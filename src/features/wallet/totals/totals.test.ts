/*
 * Checks the calculations behind the wallet's total: the spot balance beside stakes, the points of
 * the chart, and the change between two points. Small helpers build wallets, stakes and prices
 * with simple rates, so that each expected text can be worked out by hand.
 */
import { describe, expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { StakingSupport } from '@/coins/featureCoins';
import type { PricePoint } from '@/database/prices/pricePointRepository';
import type { StakeAssetItem } from '@/services/staking/stakeAssets';
import { calculateAssetChangeSummary, UiAssetChangeSummaryMapper } from './changeSummary';
import { calculateSpotBalance, type SpotWallet } from './spotBalance';
import { STAKING_OVERLAPS } from './spotBalance.table';
import { buildTrendPointsForPeriod } from './trend';

/**
 * Each balance becomes one visible address of the same coin, so passing '7' and '3' also tests
 * that addresses are summed.
 */
const wallet = (coinType: string, balances: string[], usdRate = '1', enabled = true): SpotWallet => ({
  coinType,
  usdRate,
  enabled,
  addresses: balances.map((balance, index) => ({
    index,
    balance,
    address: `a${index}`,
    label: '',
    keyId: '',
    hidden: false,
  })),
});
const staked = (coinType: string, totalStakedAmount: string): StakeAssetItem => ({
  coinType,
  totalStakedAmount,
  totalStakedFiatAmount: '0',
});

// The wallet holds 10 coins at a rate of 1, so the result is the number of coins that still count.
// 0.1 staked BTC86 drops the whole ETH_LBTC balance, while XTZ only loses the staked part: 10 − 4
// = 6. A stake of 12 XTZ ends at zero, not below it.
test.each([
  [CoinType.ADA, CoinType.ADA, '100', '0.00'],
  [CoinType.ADA, CoinType.ADA, '0', '10.00'],
  [CoinType.ETH_LBTC, CoinType.BTC86, '0.1', '0.00'],
  [CoinType.BASE_GTLPQD, CoinType.ETH_USDC, '5', '10.00'],
  [CoinType.XTZ, CoinType.XTZ, '4', '6.00'],
  [CoinType.XTZ, CoinType.XTZ, '12', '0.00'],
  [CoinType.ETH, CoinType.ETH, '4', '10.00'],
])('10 of %s beside a stake in %s of %s count %s', (coinType, stakedCoin, amount, expected) => {
  expect(calculateSpotBalance([wallet(coinType, ['7', '3'])], '1', [staked(stakedCoin, amount)])).toBe(
    expected,
  );
});

test('each coin whose balance overlaps with its stake has a rule', () => {
  // Only the members matter, not their order. The second list is copied first, since sort works in
  // place.
  expect(Object.keys(STAKING_OVERLAPS).sort()).toEqual([...StakingSupport.BALANCE_STAKING_OVERLAP].sort());
});

test('coins without a price or hidden from the list add nothing', () => {
  const wallets = [wallet('3C', ['0.1', '0.2'], '3000'), wallet('90', ['5'], '0')];
  expect(calculateSpotBalance([...wallets, wallet('00', ['9'], '9', false)], '0.5', [])).toBe('450.00');
  // The rate in the last argument replaces the wallet's 3000: 0.3 × 10 = 3.
  expect(calculateSpotBalance(wallets, '1', [], { '3C': '10' })).toBe('3.00');
});

test('the total is unknown while a part of it is', () => {
  const known = wallet('3C', ['1'], '3000');
  expect(calculateSpotBalance([known], undefined, [])).toBeUndefined();
  expect(calculateSpotBalance([known, wallet('90', [''])], '1', [])).toBeUndefined();
  expect(calculateSpotBalance([known, { ...known, usdRate: undefined }], '1', [])).toBeUndefined();
  // Nothing is worth nothing at any price, so a missing rate matters only for coins that are held.
  const empty = { ...wallet('90', ['0']), usdRate: undefined };
  expect(calculateSpotBalance([known, empty], '1', [])).toBe('3000.00');
});

describe('the total’s chart', () => {
  const HOUR = 3_600_000;
  const noon = Date.UTC(2026, 11, 22, 12);
  const point = (coinType: string, searchKey: PricePoint['searchKey'], hours: number, usdRate: number) => ({
    coinType,
    searchKey,
    timestamp: noon + hours * HOUR,
    usdRate,
  });
  // In hours after noon, as point expects: 17 minutes, which lies off the half-hour grid.
  const now = 17 / 60;
  // A full day of prices for one coin, and only an hour for another.
  const points: PricePoint[] = [
    ...Array.from({ length: 47 }, (_, index) => point('3C', '1D', (index - 46) / 2, 100 + index)),
    point('90', '1D', -1, 7),
    point('90', '1D', 0, 8),
    point('3C', 'NOW', now, 200),
  ].sort((a, b) => a.timestamp - b.timestamp);
  // One coin with a full history, one with an hour of it, and one without price points, which
  // counts with today's rate at all times.
  const wallets = [wallet('3C', ['2'], '200'), wallet('90', ['1'], '8'), wallet('C3', ['1'], '0.5')];
  const build = (coins = wallets, stakes: StakeAssetItem[] = []) =>
    buildTrendPointsForPeriod(points, '1D', coins, stakes, '2');

  test('has a point every half hour up to the last one, then the current total', () => {
    const trend = build();
    expect(trend).toHaveLength(48);
    // At a fiat rate of 2, the first point is 2 × 100 × 2 + 7 × 2 + 0.5 × 2 = 415, where 7 is the
    // second coin's earliest price. Noon has the rates 146 and 8, and the last point 200 and 8.
    expect([trend[0], trend[46], trend[47]]).toEqual([
      { amount: '415.00', timestamp: String(noon - 23 * HOUR) },
      { amount: '601.00', timestamp: String(noon) },
      { amount: '817.00', timestamp: String(noon + now * HOUR) },
    ]);
  });

  test('is updated when one wallet changes', () => {
    build();
    expect(build([wallet('3C', ['3'], '200'), ...wallets.slice(1)]).at(-1)?.amount).toBe('1217.00');
    // A staked coin is valued with its newest price point: 817 + 1 × 200 × 2 = 1217. ADA has no
    // price points here and adds 0.
    expect(build(wallets, [staked('3C', '1'), staked('ADA', '50')]).at(-1)?.amount).toBe('1217.00');
    expect(build([])).toEqual([]);
  });

  test('ends with the total of today, and leaves a coin out that has lost its price', () => {
    const coins = [wallet('3C', ['2'], '250'), wallet('90', ['1'], '0')];
    const trend = build(coins);
    expect(trend.at(-1)?.amount).toBe(calculateSpotBalance(coins, '2', []));
    // 2 × 146 × 2 = 584. The second coin had a price of 8 at noon, but is left out of the past
    // too.
    expect(trend[46]?.amount).toBe('584.00');
  });
});

const series = ['100.00', '90.00', '125.00'].map((amount, index) => ({ amount, timestamp: String(index) }));

// Without a selection, the last point is compared with the first. The timestamps equal the
// indexes, so 1 selects the 90, and 9 finds no point and gives no change. A start of zero has an
// amount but no percentage, as it can't be divided by.
test.each([
  [series, undefined, '+$25.00', '+25.00%', 'range'],
  [series, 1, '−$10.00', '−10.00%', 'timestamp'],
  [series, 9, '+$0.00', '+0.00%', 'range'],
  [[{ amount: '0.00', timestamp: '1' }, ...series], undefined, '+$125.00', '+0.00%', 'range'],
  [[], undefined, '+$0.00', '+0.00%', 'range'],
] as const)(
  'the points %j, up to the one at %s, have changed by %s',
  (points, selected, amount, percent, kind) => {
    const summary = calculateAssetChangeSummary(points, selected, '1D');
    expect(UiAssetChangeSummaryMapper.toDisplay(summary, '$')).toMatchObject({
      changeAmountText: amount,
      changePercentText: percent,
      timeLabel: { kind },
    });
  },
);

test('a change that rounds to nothing has no direction', () => {
  expect(['-0.004', '-0.005', 'x'].map(UiAssetChangeSummaryMapper.directionOf)).toEqual([
    'flat',
    'down',
    'flat',
  ]);
});

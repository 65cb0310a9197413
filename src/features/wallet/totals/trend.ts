/** The history of the total: today's balances with the prices of each time. */
import type { CoinType } from '@/coins/coinType.table';
import { CHART_PERIOD_CONFIG, type ChartPeriod } from '@/database/prices/chartPeriods.table';
import type { PricePoint, SearchKey } from '@/database/prices/pricePointRepository';
import type { StakeAssetItem } from '@/services/staking/stakeAssets';
import { convertAmountToFiat, DISPLAY_FIAT_DECIMALS, readDecimal } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';
import { HOUR } from '@/utils/time';
import { calculateSingleWalletSpotBalance, type SpotWallet, toStakedByCoin } from './spotBalance';

export interface TrendPoint {
  /** In the user's currency, rounded to cents. */
  amount: string;
  /** Milliseconds since 1970. */
  timestamp: string;
}

/** The prices of one coin, oldest first. */
export const getCoinPriceHistorySeries = (
  pricePoints: readonly PricePoint[],
  coinType: CoinType,
  searchKey: SearchKey,
): number[] =>
  pricePoints
    .filter(point => point.coinType === coinType && point.searchKey === searchKey)
    .map(({ usdRate }) => usdRate);

/** From the first to the last value. Undefined if it can't be calculated. */
export function computeChangePercent(series: readonly number[]): string | undefined {
  const first = series[0];
  const last = series.at(-1);
  if (series.length < 2 || !first || last === undefined) return undefined;
  return String(((last - first) / first) * 100);
}

/** Newest first: now, and then the period's regular intervals backwards. */
function momentsOf(points: readonly PricePoint[], period: ChartPeriod): number[] {
  const { unitHour, limit } = CHART_PERIOD_CONFIG[period];
  const newest = points.at(-1)?.timestamp ?? 0;
  const gridEnd = points.findLast(({ searchKey }) => searchKey !== 'NOW')?.timestamp ?? newest;
  return Array.from({ length: limit }, (_, index) =>
    index === 0 ? newest : gridEnd - (index - 1) * unitHour * HOUR,
  );
}

function groupByCoin(points: readonly PricePoint[]): Map<CoinType, PricePoint[]> {
  const groups = new Map<CoinType, PricePoint[]>();
  for (const point of points) {
    const group = groups.get(point.coinType);
    if (group) group.push(point);
    else groups.set(point.coinType, [point]);
  }
  return groups;
}

/** The price at each time. Before the first known price, that one is used. */
function ratesAt(moments: readonly number[], points: readonly PricePoint[]): number[] {
  let index = points.length - 1;
  return moments.map(moment => {
    while (index > 0 && (points[index]?.timestamp ?? 0) > moment) index -= 1;
    return points[index]?.usdRate ?? 0;
  });
}

const isZero = (amount: string | undefined) => readDecimal(amount)?.isZero() ?? false;

const toCents = (amount: string, usdRate: number | string, fiatRate: string) =>
  Math.round(Number(convertAmountToFiat(amount, usdRate, fiatRate)) * 100);

/**
 * One point for each time of the period, oldest first. The last one is today's total. Coins without a current
 * price are left out everywhere, so that they don't distort the change. Empty if the total is unknown.
 */
export function buildTrendPointsForPeriod(
  pricePoints: readonly PricePoint[],
  period: ChartPeriod,
  wallets: readonly SpotWallet[] | undefined,
  stakeAssetItems: readonly StakeAssetItem[],
  fiatRate: string | undefined,
): TrendPoint[] {
  const points = pricePoints.filter(({ searchKey }) => searchKey === period || searchKey === 'NOW');
  if (!wallets?.length || !points.length || fiatRate === undefined) return [];

  const moments = momentsOf(points, period);
  const rates = new Map([...groupByCoin(points)].map(([coinType, own]) => [coinType, ratesAt(moments, own)]));
  const totals = moments.map(() => 0);
  // Today's value is exact, like the total. Past values use plain numbers, which are a hundred times as fast
  // and precise enough for a chart: 300 coins have 14,000 prices per day.
  const add = (coinType: CoinType, amount: string, today: number) => {
    const ofCoin = rates.get(coinType);
    const centsPerDollar = Number(amount) * Number(fiatRate) * 100;
    moments.forEach((_, index) => {
      const cents = index
        ? Math.round(centsPerDollar * (ofCoin?.[index] || today))
        : toCents(amount, today, fiatRate);
      totals[index] = (totals[index] ?? 0) + cents;
    });
  };

  const staked = toStakedByCoin(stakeAssetItems);
  for (const wallet of wallets) {
    const amount = calculateSingleWalletSpotBalance(wallet, staked);
    if (isZero(amount) || isZero(wallet.usdRate)) continue;
    if (amount === undefined || wallet.usdRate === undefined) return [];
    add(wallet.coinType, amount, Number(wallet.usdRate));
  }
  for (const { coinType, totalStakedAmount } of stakeAssetItems) {
    add(coinType, totalStakedAmount, rates.get(coinType)?.[0] ?? 0);
  }
  return moments
    .map((moment, index) => ({
      amount: new BigNumber(String(totals[index])).shiftedBy(-2).toFixed(DISPLAY_FIAT_DECIMALS),
      timestamp: String(moment),
    }))
    .reverse();
}

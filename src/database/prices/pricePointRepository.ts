import type { CoinType } from '@/coins/coinType.table';
import { lazy } from '@/utils/singleton';
import { HOUR } from '@/utils/time';
import { getRealm } from '../getRealm';
import { type Realm, RealmWriter, type Table } from '../realm';
import { RealmPricePoint } from '../records';
import type { RecordOf } from '../schema';
import { CHART_PERIOD_CONFIG, CHART_PERIODS, type ChartPeriod } from './chartPeriods.table';
import { type MarketDataOutput, UsdRateStatus } from './coinPrice';

type PricePointRecord = RecordOf<typeof RealmPricePoint>;

const SEARCH_KEYS = [...CHART_PERIODS, 'NOW'] as const;

export type SearchKey = (typeof SEARCH_KEYS)[number];

export interface PricePoint {
  coinType: CoinType;
  searchKey: SearchKey;
  /** Milliseconds since 1970. */
  timestamp: number;
  usdRate: number;
}

const spacingOf = (period: ChartPeriod): number => CHART_PERIOD_CONFIG[period].unitHour * HOUR;
const endOf = (period: ChartPeriod, now: Date): number =>
  Math.floor(now.getTime() / spacingOf(period)) * spacingOf(period);

export const PricePointMapper = {
  /** The charts end at the last full interval, followed by the current price. */
  toRealmPricePoints(output: MarketDataOutput, now: Date): PricePointRecord[] {
    const { coinType } = output;
    const points = CHART_PERIODS.flatMap(searchKey => {
      const end = endOf(searchKey, now);
      const prices = output[`priceHistory${searchKey}`] ?? [];
      return prices.map((usdRate, index) => {
        const timestamp = new Date(end - (prices.length - 1 - index) * spacingOf(searchKey));
        return { coinType, searchKey, timestamp, usdRate };
      });
    });
    return points.length ? [...points, ...PricePointMapper.toCurrentPoint(output, now)] : points;
  },

  /** Empty without a price. */
  toCurrentPoint({ coinType, exchangeRate, usdRateStatus }: MarketDataOutput, now: Date): PricePointRecord[] {
    const usdRate = Number.parseFloat(exchangeRate);
    if (usdRateStatus !== UsdRateStatus.HaveData || Number.isNaN(usdRate)) return [];
    // At exact half hours, the last point of the day's chart has the same time.
    const isTaken = now.getTime() % spacingOf('1D') === 0;
    const timestamp = new Date(now.getTime() + (isTaken ? 1000 : 0));
    return [{ coinType, searchKey: 'NOW', timestamp, usdRate }];
  },

  fromRealmPricePoint: ({ coinType, searchKey, timestamp, usdRate }: PricePointRecord): PricePoint => ({
    coinType,
    searchKey: searchKey as SearchKey,
    timestamp: timestamp.getTime(),
    usdRate,
  }),

  fromRealmPricePoints: (stored: PricePointRecord[]): PricePoint[] =>
    stored.map(PricePointMapper.fromRealmPricePoint),
};

const byTime = (one: PricePoint, other: PricePoint): number => one.timestamp - other.timestamp;

/** Where the points after a time begin, by binary search. */
function findPlaceAfter(sorted: readonly PricePoint[], timestamp: number): number {
  let [start, end] = [0, sorted.length];
  while (start < end) {
    const middle = Math.floor((start + end) / 2);
    if ((sorted[middle] as PricePoint).timestamp <= timestamp) start = middle + 1;
    else end = middle;
  }
  return start;
}

/** Puts each of a few points in its place among very many. */
function insert(sorted: readonly PricePoint[], few: readonly PricePoint[]): PricePoint[] {
  const parts: PricePoint[][] = [];
  let from = 0;
  for (const point of [...few].sort(byTime)) {
    const place = findPlaceAfter(sorted, point.timestamp);
    if (place > from) parts.push(sorted.slice(from, place));
    parts.push([point]);
    from = place;
  }
  return ([] as PricePoint[]).concat(...parts, sorted.slice(from));
}

/** Identifies a coin's chart for one period. */
const keyOf = ({ searchKey, coinType }: { searchKey: string; coinType: CoinType }) =>
  `${searchKey} ${coinType}`;

function groupSeries<Point extends { searchKey: string; coinType: CoinType }>(points: Point[]) {
  const series = new Map<string, Point[]>();
  for (const point of points) {
    const known = series.get(keyOf(point));
    if (known) known.push(point);
    else series.set(keyOf(point), [point]);
  }
  return series;
}

/** Older than the longest chart: the coin hasn't been fetched since. */
const isOutdated = (points: PricePoint[], now: Date): boolean =>
  (points.at(-1)?.timestamp ?? 0) < now.getTime() - CHART_PERIOD_CONFIG['1M'].limit * spacingOf('1M');

/** Whether a chart has the same prices and the same end. */
const isSame = (known: PricePoint[] | undefined, prices: number[], end: number): boolean =>
  known?.length === prices.length &&
  known.at(-1)?.timestamp === end &&
  prices.every((price, index) => known[index]?.usdRate === price);

/**
 * The prices in the charts. A hundred coins have 17,000 points, and a refresh returns them all with only a hundred new
 * ones. So they are read from the database once, and unchanged charts aren't written again.
 */
export class PricePointRepository {
  readonly #writer: RealmWriter;
  readonly #points: Table<PricePointRecord>;
  #stored: Map<string, PricePoint[]> | undefined;
  /** All prices except the current ones, by time. */
  #charts: PricePoint[] | undefined;

  constructor(realm: Realm) {
    this.#writer = new RealmWriter(realm, RealmPricePoint);
    this.#points = realm.table(RealmPricePoint);
  }

  get subscribe() {
    return this.#writer.subscribe;
  }

  #readSeries(): Map<string, PricePoint[]> {
    this.#stored ??= groupSeries(
      PricePointMapper.fromRealmPricePoints(this.#points.select({ orderBy: 'timestamp' })),
    );
    return this.#stored;
  }

  /** Whether all charts in the response are already stored. */
  #hasCharts(output: MarketDataOutput, now: Date): boolean {
    const { coinType } = output;
    const came = CHART_PERIODS.filter(searchKey => output[`priceHistory${searchKey}`]?.length);
    return (
      came.length > 0 &&
      came.every(searchKey =>
        isSame(
          this.#readSeries().get(keyOf({ searchKey, coinType })),
          output[`priceHistory${searchKey}`] ?? [],
          endOf(searchKey, now),
        ),
      )
    );
  }

  /** Replaces the charts in the response. Others stay as they are. */
  createOrReplacePricePoints(outputs: MarketDataOutput[], now = new Date()): void {
    const stored = this.#readSeries();
    const came = outputs.flatMap(output =>
      PricePointMapper[this.#hasCharts(output, now) ? 'toCurrentPoint' : 'toRealmPricePoints'](output, now),
    );
    const changed = [...groupSeries(came)];
    if (!changed.length) return;
    try {
      this.#writer.write(() => {
        const outdated = [...stored].filter(([, points]) => isOutdated(points, now));
        const replaced = [...changed, ...outdated];
        for (const searchKey of SEARCH_KEYS) {
          const coinTypes = replaced.flatMap(([, [point]]) =>
            point?.searchKey === searchKey ? point.coinType : [],
          );
          if (coinTypes.length) {
            this.#points.deleteWhere('searchKey = ? AND coinType IN (SELECT value FROM json_each(?))', [
              searchKey,
              JSON.stringify(coinTypes),
            ]);
          }
        }
        this.#points.createMany(changed.flatMap(([, points]) => points));
        // Must happen before the write ends, because subscribers read right after it.
        for (const [key] of replaced) stored.delete(key);
        if (came.some(({ searchKey }) => searchKey !== 'NOW') || outdated.length) this.#charts = undefined;
        for (const [key, points] of changed) stored.set(key, PricePointMapper.fromRealmPricePoints(points));
      });
    } catch (error) {
      this.#stored = undefined;
      this.#charts = undefined;
      throw error;
    }
  }

  /** The prices in a coin's stored charts. */
  findPriceHistories(coinType: CoinType): Pick<MarketDataOutput, `priceHistory${ChartPeriod}`> {
    const stored = this.#readSeries();
    const known = CHART_PERIODS.flatMap(searchKey => {
      const points = stored.get(keyOf({ searchKey, coinType }));
      return points ? [[`priceHistory${searchKey}`, points.map(({ usdRate }) => usdRate)]] : [];
    });
    return Object.fromEntries(known);
  }

  queryPricePoints(): PricePoint[] {
    const all = [...this.#readSeries().values()];
    const isCurrent = ([point]: PricePoint[]) => point?.searchKey === 'NOW';
    this.#charts ??= all
      .filter(points => !isCurrent(points))
      .flat()
      .sort(byTime);
    return insert(this.#charts, all.filter(isCurrent).flat());
  }
}

export const getPricePointRepository = lazy(() => new PricePointRepository(getRealm()));

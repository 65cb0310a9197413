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

export type SearchKey = ChartPeriod | 'NOW';

export interface PricePoint {
  coinType: CoinType;
  searchKey: SearchKey;
  /** Milliseconds since 1970. */
  timestamp: number;
  usdRate: number;
}

export const PricePointMapper = {
  /** The histories end at the last whole interval; the price of this moment follows them. */
  toRealmPricePoints(output: MarketDataOutput, now: Date): PricePointRecord[] {
    const { coinType } = output;
    const points = CHART_PERIODS.flatMap(searchKey => {
      const spacing = CHART_PERIOD_CONFIG[searchKey].unitHour * HOUR;
      const end = Math.floor(now.getTime() / spacing) * spacing;
      const prices = output[`priceHistory${searchKey}`] ?? [];
      return prices.map((usdRate, index) => {
        const timestamp = new Date(end - (prices.length - 1 - index) * spacing);
        return { coinType, searchKey, timestamp, usdRate };
      });
    });
    const usdRate = Number.parseFloat(output.exchangeRate);
    if (!points.length || output.usdRateStatus !== UsdRateStatus.HaveData || Number.isNaN(usdRate))
      return points;
    // On a whole half hour the last point of the day already lies at this moment.
    const isTaken = now.getTime() % (CHART_PERIOD_CONFIG['1D'].unitHour * HOUR) === 0;
    const timestamp = new Date(now.getTime() + (isTaken ? 1000 : 0));
    return [...points, { coinType, searchKey: 'NOW', timestamp, usdRate }];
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

/** By chart and coin. */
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

const { unitHour, limit } = CHART_PERIOD_CONFIG['1M'];
/** Older than any chart reaches: nobody has asked for that coin since. */
const isOutdated = (points: PricePoint[], now: Date): boolean =>
  (points.at(-1)?.timestamp ?? 0) < now.getTime() - limit * unitHour * HOUR;

const isSame = (known: PricePoint[] | undefined, came: PricePointRecord[]): boolean =>
  known?.length === came.length &&
  came.every(
    ({ timestamp, usdRate }, index) =>
      known[index]?.usdRate === usdRate && known[index]?.timestamp === timestamp.getTime(),
  );

/**
 * What the charts are drawn from. A hundred coins have 17,000 points, and a refresh brings all of them again with a
 * hundred new ones: they are read from the database once, and what is there already isn't written.
 */
export class PricePointRepository {
  readonly #writer: RealmWriter;
  readonly #points: Table<PricePointRecord>;
  #stored: Map<string, PricePoint[]> | undefined;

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

  /** Replaces the charts that came; those that didn't stay as they were. */
  createOrReplacePricePoints(outputs: MarketDataOutput[], now = new Date()): void {
    const stored = this.#readSeries();
    const came = groupSeries(outputs.flatMap(output => PricePointMapper.toRealmPricePoints(output, now)));
    const changed = [...came].filter(([key, points]) => !isSame(stored.get(key), points));
    if (!changed.length) return;
    try {
      this.#writer.write(() => {
        const outdated = [...stored].filter(([, points]) => isOutdated(points, now));
        const keys = [...changed, ...outdated].map(([key]) => key);
        this.#points.deleteWhere("searchKey || ' ' || coinType IN (SELECT value FROM json_each(?))", [
          JSON.stringify(keys),
        ]);
        this.#points.createMany(changed.flatMap(([, points]) => points));
        // Before the write ends: then those who listen read.
        for (const key of keys) stored.delete(key);
        for (const [key, points] of changed) stored.set(key, PricePointMapper.fromRealmPricePoints(points));
      });
    } catch (error) {
      this.#stored = undefined;
      throw error;
    }
  }

  queryPricePoints(): PricePoint[] {
    return [...this.#readSeries().values()].flat().sort((one, other) => one.timestamp - other.timestamp);
  }
}

export const getPricePointRepository = lazy(() => new PricePointRepository(getRealm()));

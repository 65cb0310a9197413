import type { CoinType } from '@/coins/coinType.table';
import { lazy } from '@/utils/singleton';
import { getRealm } from '../getRealm';
import { type Realm, RealmWriter, type Table } from '../realm';
import { RealmPricePoint } from '../records';
import type { RecordOf } from '../schema';
import { type MarketDataOutput, UsdRateStatus } from './coinPrice';

type PricePointRecord = RecordOf<typeof RealmPricePoint>;

const HOUR_MS = 60 * 60 * 1000;

/** How far apart the points of a chart lie, and how many it has. The backend is asked for the same. */
export const CHART_PERIODS = {
  '1D': { unitHour: 0.5, limit: 48, history: 'priceHistory1D' },
  '1W': { unitHour: 3, limit: 56, history: 'priceHistory1W' },
  '1M': { unitHour: 12, limit: 60, history: 'priceHistory1M' },
} as const;

export type ChartPeriod = keyof typeof CHART_PERIODS;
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
    const points = (Object.keys(CHART_PERIODS) as ChartPeriod[]).flatMap(searchKey => {
      const { unitHour, history } = CHART_PERIODS[searchKey];
      const spacing = unitHour * HOUR_MS;
      const end = Math.floor(now.getTime() / spacing) * spacing;
      const prices = output[history] ?? [];
      return prices.map((usdRate, index) => {
        const timestamp = new Date(end - (prices.length - 1 - index) * spacing);
        return { coinType, searchKey, timestamp, usdRate };
      });
    });
    const usdRate = Number.parseFloat(output.exchangeRate);
    if (!points.length || output.usdRateStatus !== UsdRateStatus.HaveData || Number.isNaN(usdRate))
      return points;
    // On a whole half hour the last point of the day already lies at this moment.
    const isTaken = now.getTime() % (CHART_PERIODS['1D'].unitHour * HOUR_MS) === 0;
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

/** What the charts are drawn from. */
export class PricePointRepository {
  readonly #writer: RealmWriter;
  readonly #points: Table<PricePointRecord>;

  constructor(realm: Realm) {
    this.#writer = new RealmWriter(realm, RealmPricePoint);
    this.#points = realm.table(RealmPricePoint);
  }

  get subscribe() {
    return this.#writer.subscribe;
  }

  /** Replaces the charts that came; those that didn't stay as they were. */
  createOrReplacePricePoints(outputs: MarketDataOutput[], now = new Date()): void {
    const series = outputs
      .map(output => PricePointMapper.toRealmPricePoints(output, now))
      .filter(points => points.length);
    if (!series.length) return;
    this.#writer.write(() => {
      for (const points of series) {
        const searchKeys = [...new Set(points.map(({ searchKey }) => searchKey))];
        this.#points.deleteWhere('coinType = ? AND searchKey IN (SELECT value FROM json_each(?))', [
          points[0]?.coinType ?? '',
          JSON.stringify(searchKeys),
        ]);
      }
      this.#points.createMany(series.flat());
    });
  }

  queryPricePoints(): PricePoint[] {
    return PricePointMapper.fromRealmPricePoints(this.#points.select({ orderBy: 'timestamp' }));
  }
}

export const getPricePointRepository = lazy(() => new PricePointRepository(getRealm()));

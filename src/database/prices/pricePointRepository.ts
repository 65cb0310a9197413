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

import { isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { isDeprecatedCoin } from '@/coins/deprecation';
import { lazy } from '@/utils/singleton';
import { DAY } from '@/utils/time';
import { getRealm } from '../getRealm';
import { isAnyOf, type Realm, RealmWriter, type Table } from '../realm';
import { RealmCoinPrice } from '../records';
import type { RecordOf } from '../schema';
import { type CoinPrice, CoinPriceMapper, type MarketDataOutput, UsdRateStatus } from './coinPrice';

type CoinPriceRecord = RecordOf<typeof RealmCoinPrice>;

/** Other fields are ignored, so a wallet filter can be used too. */
export interface PriceFilter {
  coinType?: CoinType;
  coinTypes?: CoinType[];
}

/** The latest price of every coin that was ever fetched. */
export class CoinPriceRepository {
  readonly #writer: RealmWriter;
  readonly #prices: Table<CoinPriceRecord>;

  constructor(realm: Realm) {
    this.#writer = new RealmWriter(realm, RealmCoinPrice);
    this.#prices = realm.table(RealmCoinPrice);
  }

  get subscribe() {
    return this.#writer.subscribe;
  }

  /**
   * If the request for a coin failed, its price stays. If the market has no price for a token, the stored one is removed.
   * A chain's own coin always has one, until it's retired: if it isn't told, the last one stays.
   */
  createOrUpdateCoinPrices(outputs: MarketDataOutput[], timestamp = new Date()): void {
    const records = outputs
      .filter(({ message }) => !message)
      .map(output => toRecord(output, timestamp))
      .filter(
        ({ coinType, usdRate }) =>
          usdRate ||
          isToken(coinType) ||
          isDeprecatedCoin(coinType) ||
          !this.findOneByFilter({ coinType })?.usdRate,
      );
    if (records.length) this.#writer.write(() => this.#prices.createOrReplaceMany(records));
  }

  deleteCoinPricesByDurationDays(days: number): void {
    const oldest = Date.now() - days * DAY;
    this.#writer.write(() => this.#prices.deleteWhere('timestamp < ?', [oldest]));
  }

  queryResults({ coinType, coinTypes }: PriceFilter): CoinPriceRecord[] {
    const wanted = [coinType ? [coinType] : undefined, coinTypes?.length ? coinTypes : undefined].filter(
      list => list !== undefined,
    );
    const where = wanted.map(() => isAnyOf('coinType')).join(' AND ');
    return this.#prices.select({ where: where || undefined, args: wanted.map(list => JSON.stringify(list)) });
  }

  queryCoinPricesByFilter(filter: PriceFilter): CoinPrice[] {
    return CoinPriceMapper.mapFromRealmCoinPrices(this.queryResults(filter));
  }

  findOneByFilter(filter: PriceFilter): CoinPrice | undefined {
    return this.queryCoinPricesByFilter(filter)[0];
  }
}

function toRecord(output: MarketDataOutput, timestamp: Date): CoinPriceRecord {
  return {
    coinType: output.coinType,
    usdRate: output.usdRateStatus === UsdRateStatus.HaveData ? output.exchangeRate : null,
    priceChange24h: output.priceChangeIn24Hours ?? null,
    assetTags: output.assetTags ?? [],
    timestamp,
  };
}

export const getCoinPriceRepository = lazy(() => new CoinPriceRepository(getRealm()));

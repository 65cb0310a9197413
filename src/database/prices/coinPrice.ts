import type { CoinType } from '@/coins/coinType.table';
import type { RealmCoinPrice } from '../records';
import type { RecordOf } from '../schema';

export enum UsdRateStatus {
  HaveData = 'haveData',
  /** The market has no price for this coin. */
  NotSupported = 'notSupported',
  /** Not fetched yet. */
  Unknown = 'unknown',
}

/** The tags that this version knows. */
export enum AssetTag {
  Stock = 'STOCK',
}

/** The market data of one coin. */
export interface MarketDataOutput {
  coinType: CoinType;
  /** US dollars for one unit of the coin. */
  exchangeRate: string;
  usdRateStatus: UsdRateStatus;
  /** In percent. */
  priceChangeIn24Hours?: string;
  assetTags: string[];
  /** US dollars, the oldest first. */
  priceHistory1D?: number[];
  priceHistory1W?: number[];
  priceHistory1M?: number[];
  /** Why the request failed. Failed outputs aren't stored. */
  message?: string;
}

export interface CoinPrice {
  coinType: CoinType;
  usdRate?: string;
  priceChange24h?: string;
  assetTags: AssetTag[];
  timestamp: Date;
}

const KNOWN_TAGS = new Set<string>(Object.values(AssetTag));

export function parseAssetTags(tags?: string[]): AssetTag[] {
  return (tags ?? []).filter((tag): tag is AssetTag => KNOWN_TAGS.has(tag));
}

export const CoinPriceMapper = {
  mapFromRealmCoinPrice: (stored: RecordOf<typeof RealmCoinPrice>): CoinPrice => ({
    coinType: stored.coinType,
    usdRate: stored.usdRate ?? undefined,
    priceChange24h: stored.priceChange24h ?? undefined,
    assetTags: parseAssetTags(stored.assetTags),
    timestamp: stored.timestamp,
  }),

  mapFromRealmCoinPrices: (stored: RecordOf<typeof RealmCoinPrice>[]): CoinPrice[] =>
    stored.map(CoinPriceMapper.mapFromRealmCoinPrice),

  /** By coin type in lower case. */
  mapRecordsFromCoinPrices: (prices: CoinPrice[]): Record<string, CoinPrice> =>
    Object.fromEntries(prices.map(price => [price.coinType.toLowerCase(), price])),
};

/** Prices in US dollars by coin type, ignoring case. */
export class UsdRateMap {
  readonly #rates: Map<string, string>;

  constructor(rates: Record<CoinType, string> = {}) {
    this.#rates = new Map(Object.entries(rates).map(([coinType, rate]) => [coinType.toLowerCase(), rate]));
  }

  static fromCoinPrices(prices: CoinPrice[]): UsdRateMap {
    return new UsdRateMap(
      Object.fromEntries(prices.flatMap(({ coinType, usdRate }) => (usdRate ? [[coinType, usdRate]] : []))),
    );
  }

  /** "0" for an unknown price. */
  get(coinType: CoinType): string {
    return this.find(coinType) ?? '0';
  }

  find(coinType: CoinType): string | undefined {
    return this.#rates.get(coinType.toLowerCase());
  }
}

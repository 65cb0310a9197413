import * as v from 'valibot';
import { isCustomEvm } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { isDeprecatedCoin } from '@/coins/deprecation';
import { CHART_PERIOD_CONFIG } from '@/database/prices/chartPeriods.table';
import { type MarketDataOutput, UsdRateStatus } from '@/database/prices/coinPrice';
import { type CoinPriceRepository, getCoinPriceRepository } from '@/database/prices/coinPriceRepository';
import { getPricePointRepository, type PricePointRepository } from '@/database/prices/pricePointRepository';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { isKnownToBackend } from '@/services/backend/assets';
import { gql } from '@/services/backend/gql';
import { type GqlClient, getCoinGqlClient } from '@/services/backend/gqlClient';
import { requireData } from '@/services/backend/gqlErrors';
import type { Asset } from '@/services/backend/walletQueries';
import {
  AggregatePolicy,
  type DataSourceSpec,
  MultiSourceFetcher,
} from '@/services/sources/multiSourceFetcher';
import { delay } from '@/utils/delay';
import { placesOf, readAnswer } from '@/utils/schema';
import { lazy } from '@/utils/singleton';
import { HOUR, MINUTE, now, SECOND } from '@/utils/time';
import { timeout } from '@/utils/timeout';
import {
  type MarketDataInput,
  MarketDataSourceMapper,
  type MarketReply,
  marketReply,
} from './marketDataMapper';
import {
  getOndoMarketDataService,
  mergeOndoMarketDataOverlay,
  type OndoMarketDataService,
} from './ondoMarketData';

interface MarketDataSource {
  /** One output per coin, in the same order, with or without charts. Never rejects. */
  getMarketData(coinTypes: CoinType[], hasCharts: boolean): Promise<MarketDataOutput[]>;
}

// The number of points and their spacing are those of the charts.
const QUERY_MARKET_DATA = gql<{ arg: Asset[]; charts: boolean }>`query ($arg: [Asset], $charts: Boolean!) {
  getWallets(assetList: $arg) {
    cryptoCurrency
    tokenId
    marketData {
      priceUsd
      priceHistory1D: priceHistory(limit: 48, unitHour: 0.5) @include(if: $charts)
      priceHistory1W: priceHistory(limit: 56, unitHour: 3) @include(if: $charts)
      priceHistory1M: priceHistory(limit: 60, unitHour: 12) @include(if: $charts)
    }
    priceChangeIn24Hours
    assetTags
  }
}`;

const QUERY_EVM_MARKET_DATA = gql<{
  arg: MarketDataInput[];
  charts: boolean;
}>`query ($arg: [MarketDataInput!]!, $charts: Boolean!) {
  getEVMMarketData(input: $arg) {
    chainId
    tokenId
    priceUsd
    priceChangeIn24Hours
    lastUpdatedAt
    priceHistory1D: priceHistory(limit: 48, unitHour: 0.5) @include(if: $charts)
    priceHistory1W: priceHistory(limit: 56, unitHour: 3) @include(if: $charts)
    priceHistory1M: priceHistory(limit: 60, unitHour: 12) @include(if: $charts)
  }
}`;

const marketAnswer = v.object({ getWallets: placesOf(marketReply) });
const evmMarketAnswer = v.object({ getEVMMarketData: placesOf(marketReply) });

function requireAll(name: string, coinTypes: CoinType[], replies: (MarketReply | null)[]): void {
  if (replies.length === coinTypes.length) return;
  throw new Error(
    `${name}.getMarketData >>> Coin market data results count mismatch: Expected ${coinTypes.length}, but got ${replies.length}.`,
  );
}

const ISSUER_WAIT_MS = 3 * SECOND;

/** Prices that are looked at are asked for again after this. */
const LONGEST_AGE_MS = 5 * MINUTE;

/** All coins that the backend knows. Prices of tokenised stocks come from their issuers. */
export class GraphMarketDataSource implements MarketDataSource {
  readonly #client: GqlClient;
  readonly #ondo: OndoMarketDataService;

  constructor(client: GqlClient, ondoMarketDataService: OndoMarketDataService) {
    this.#client = client;
    this.#ondo = ondoMarketDataService;
  }

  async getMarketData(coinTypes: CoinType[], charts: boolean): Promise<MarketDataOutput[]> {
    if (!coinTypes.length) return [];
    try {
      const arg = MarketDataSourceMapper.mapQueryArguments(coinTypes);
      const [reply, ondoMarketData] = await Promise.all([
        this.#client.queryDataAndErrors({ query: QUERY_MARKET_DATA, variables: { arg, charts } }),
        // A silent issuer holds up no prices: the market's are shown then.
        timeout(this.#ondo.getOndoMarketData(coinTypes), ISSUER_WAIT_MS).catch(() => []),
      ]);
      const { getWallets } = readAnswer(marketAnswer, requireData(reply), 'getMarketData');
      requireAll('GraphMarketDataSource', coinTypes, getWallets);
      return mergeOndoMarketDataOverlay(
        MarketDataSourceMapper.mapMarketDataOutputsWithErrors(coinTypes, getWallets, reply.errors),
        ondoMarketData,
      );
    } catch (error) {
      SentryWrapper.reportError(error, { domain: SentryDomain.APICall, caller: 'getMarketData' });
      return MarketDataSourceMapper.mapErrorMarketDataOutputs(coinTypes, error);
    }
  }
}

/** Coins of custom networks, identified by chain ID. Many have no price. */
export class GraphEvmMarketDataSource implements MarketDataSource {
  readonly #client: GqlClient;

  constructor(client: GqlClient) {
    this.#client = client;
  }

  async getMarketData(coinTypes: CoinType[], charts: boolean): Promise<MarketDataOutput[]> {
    if (!coinTypes.length) return [];
    try {
      const arg = MarketDataSourceMapper.mapEvmQueryArguments(coinTypes);
      const reply = await this.#client.queryDataAndErrors({
        query: QUERY_EVM_MARKET_DATA,
        variables: { arg, charts },
      });
      const { getEVMMarketData } = readAnswer(evmMarketAnswer, requireData(reply), 'getEVMMarketData');
      requireAll('GraphEvmMarketDataSource', coinTypes, getEVMMarketData);
      return MarketDataSourceMapper.mapMarketDataOutputsWithErrors(coinTypes, getEVMMarketData, reply.errors);
    } catch (error) {
      console.warn('GraphEvmMarketDataSource.getMarketData >>> error = ', error);
      return MarketDataSourceMapper.mapErrorMarketDataOutputs(coinTypes, error);
    }
  }
}

export class DeprecatedMarketDataSource implements MarketDataSource {
  async getMarketData(coinTypes: CoinType[]): Promise<MarketDataOutput[]> {
    return MarketDataSourceMapper.mapDeprecatedMarketDataOutputs(coinTypes);
  }
}

/** Their stored prices stay. */
const unknownCoins: MarketDataSource = {
  getMarketData: async coinTypes =>
    MarketDataSourceMapper.mapErrorMarketDataOutputs(coinTypes, 'The backend has no such coin.'),
};

interface MarketDataServiceParts {
  graphDataSource: MarketDataSource;
  graphEvmDataSource: MarketDataSource;
  deprecatedDataSource: MarketDataSource;
  coinPriceRepo: CoinPriceRepository;
  pricePointRepo: PricePointRepository;
}

/** Prices and charts. They are stored before they are returned; if a request fails, the stored ones stay. */
export class MarketDataService extends MultiSourceFetcher<CoinType, MarketDataOutput, MarketDataSource> {
  readonly #parts: MarketDataServiceParts;
  /** When each coin's charts were last loaded, in steps of the finest chart. */
  readonly #chartSteps = new Map<CoinType, number>();
  /** When each coin's price was last asked for, whether it came or not. */
  readonly #askedAt = new Map<CoinType, number>();

  constructor(parts: MarketDataServiceParts) {
    super(AggregatePolicy.GroupByInput);
    this.#parts = parts;
  }

  getMarketData(coinTypes: CoinType[]): Promise<MarketDataOutput[]> {
    for (const coinType of coinTypes) this.#askedAt.set(coinType, now());
    return this.fetch(coinTypes);
  }

  /** Whether nobody has asked for its price lately. The clock may have been set back since. */
  isOld = (coinType: CoinType): boolean =>
    Math.abs(now() - (this.#askedAt.get(coinType) ?? 0)) >= LONGEST_AGE_MS;

  getDataSourceSpecs(): DataSourceSpec<MarketDataSource, CoinType>[] {
    const { deprecatedDataSource, graphEvmDataSource, graphDataSource } = this.#parts;
    return [
      { dataSource: deprecatedDataSource, isSatisfiedBy: isDeprecatedCoin },
      { dataSource: graphEvmDataSource, isSatisfiedBy: isCustomEvm },
      { dataSource: unknownCoins, isSatisfiedBy: coinType => !isKnownToBackend(coinType) },
      { dataSource: graphDataSource, isSatisfiedBy: () => true },
    ];
  }

  /**
   * Charts make up 90 % of a response and change every half hour. In between, only prices are fetched, and the stored
   * charts are returned with them. With hundreds of coins, reading and storing a response takes long on a cheap phone: the
   * pauses let presses through.
   */
  async fetchFromOneDataSource(
    dataSource: MarketDataSource,
    coinTypes: CoinType[],
  ): Promise<MarketDataOutput[]> {
    const step = Math.floor(now() / (CHART_PERIOD_CONFIG['1D'].unitHour * HOUR));
    const hasCharts = coinTypes.some(coinType => this.#chartSteps.get(coinType) !== step);
    const { coinPriceRepo, pricePointRepo } = this.#parts;
    const answered = await dataSource.getMarketData(coinTypes, hasCharts);
    await delay(0);
    coinPriceRepo.createOrUpdateCoinPrices(answered);
    await delay(0);
    // Read and written without a pause, or charts that have come meanwhile would be replaced by older ones.
    const outputs = answered.map(output =>
      hasCharts || output.message
        ? output
        : { ...output, ...pricePointRepo.findPriceHistories(output.coinType) },
    );
    pricePointRepo.createOrReplacePricePoints(outputs);
    for (const { coinType, message, priceHistory1D, usdRateStatus } of hasCharts ? outputs : []) {
      // Only what has no price either is known to have no charts.
      const hasNone = usdRateStatus === UsdRateStatus.NotSupported;
      if (!message && (priceHistory1D?.length || hasNone)) this.#chartSteps.set(coinType, step);
    }
    return outputs;
  }
}

export const getMarketDataService = lazy(
  () =>
    new MarketDataService({
      graphDataSource: new GraphMarketDataSource(getCoinGqlClient(), getOndoMarketDataService()),
      graphEvmDataSource: new GraphEvmMarketDataSource(getCoinGqlClient()),
      deprecatedDataSource: new DeprecatedMarketDataSource(),
      coinPriceRepo: getCoinPriceRepository(),
      pricePointRepo: getPricePointRepository(),
    }),
);

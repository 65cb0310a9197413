import * as v from 'valibot';
import type { CoinType } from '@/coins/coinType.table';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { gql } from '@/services/backend/gql';
import { type GqlClient, getCoinGqlClient } from '@/services/backend/gqlClient';
import { figure, maybe, placesOf, type Read, readAnswer } from '@/utils/schema';
import { lazy } from '@/utils/singleton';
import { type OndoMarketDataAsset, OndoMarketDataMapper } from './ondoMarketData';

const figures = v.object({
  marketCap: maybe(figure),
  marketCapRank: maybe(figure),
  totalVolume: maybe(figure),
});
type Figures = Read<typeof figures>;

const coinMarketAnswer = v.object({ coinMarket: placesOf(figures) });

/** Figures of a whole coin, in US dollars. Unknown ones are absent. */
export interface CoinMarketInfo extends Figures {
  coinType: CoinType;
}

const QUERY_COIN_MARKET = gql<{
  assets: OndoMarketDataAsset[];
}>`query GetCoinMarket($assets: [CoinMarketAsset!]!) {
  coinMarket(assets: $assets) { cryptoCurrency tokenId marketCap marketCapRank totalVolume }
}`;

export const toCoinMarketInfo = (coinType: CoinType, reply: Figures | null): CoinMarketInfo => ({
  coinType,
  marketCap: reply?.marketCap,
  marketCapRank: reply?.marketCapRank,
  totalVolume: reply?.totalVolume,
});

export const CoinMarketMapper = {
  mapAssets: OndoMarketDataMapper.mapAssets,

  mapCoinMarketInfos(coinTypes: CoinType[], results: (Figures | null)[]): CoinMarketInfo[] {
    if (results.length !== coinTypes.length) {
      throw new Error(
        `CoinMarketMapper.mapCoinMarketInfos >> results count mismatch: expected ${coinTypes.length}, but got ${results.length}.`,
      );
    }
    return coinTypes.map((coinType, position) => toCoinMarketInfo(coinType, results[position] ?? null));
  },
};

export class CoinMarketService {
  readonly #client: GqlClient;

  constructor(client: GqlClient) {
    this.#client = client;
  }

  /** In the order of the coins. Empty if the request fails. */
  async getCoinMarket(coinTypes: CoinType[]): Promise<CoinMarketInfo[]> {
    if (!coinTypes.length) return [];
    try {
      const { data } = await this.#client.queryDataOrThrow({
        query: QUERY_COIN_MARKET,
        variables: { assets: CoinMarketMapper.mapAssets(coinTypes) },
      });
      return CoinMarketMapper.mapCoinMarketInfos(
        coinTypes,
        readAnswer(coinMarketAnswer, data, 'getCoinMarket').coinMarket,
      );
    } catch (error) {
      console.warn(
        `CoinMarketService.getCoinMarket >> failed for coinTypes=${coinTypes.join(',')} error:`,
        error,
      );
      SentryWrapper.reportError(error, { domain: SentryDomain.APICall, caller: 'getCoinMarket' });
      return [];
    }
  }
}

export const getCoinMarketService = lazy(() => new CoinMarketService(getCoinGqlClient()));

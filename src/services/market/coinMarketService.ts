import type { CoinType } from '@/coins/coinType.table';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { type GqlDocument, gql } from '@/services/backend/gql';
import { type GqlClient, getCoinGqlClient } from '@/services/backend/gqlClient';
import { lazy } from '@/utils/singleton';
import { type OndoMarketDataAsset, OndoMarketDataMapper } from './ondoMarketData';

/** What a whole coin is worth, in US dollars. What nobody knows is absent. */
export interface CoinMarketInfo {
  coinType: CoinType;
  marketCap?: number;
  marketCapRank?: number;
  totalVolume?: number;
}

type FiguresReply = { [Field in keyof Omit<CoinMarketInfo, 'coinType'>]: number | null };

const QUERY_COIN_MARKET: GqlDocument<
  { coinMarket: (FiguresReply | null)[] },
  { assets: OndoMarketDataAsset[] }
> = gql`query GetCoinMarket($assets: [CoinMarketAsset!]!) {
  coinMarket(assets: $assets) { cryptoCurrency tokenId marketCap marketCapRank totalVolume }
}`;

export const toCoinMarketInfo = (coinType: CoinType, reply: FiguresReply | null): CoinMarketInfo => ({
  coinType,
  marketCap: reply?.marketCap ?? undefined,
  marketCapRank: reply?.marketCapRank ?? undefined,
  totalVolume: reply?.totalVolume ?? undefined,
});

export const CoinMarketMapper = {
  mapAssets: OndoMarketDataMapper.mapAssets,

  mapCoinMarketInfos(coinTypes: CoinType[], results: (FiguresReply | null)[]): CoinMarketInfo[] {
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

  /** In the order of the coins; empty when it fails. */
  async getCoinMarket(coinTypes: CoinType[]): Promise<CoinMarketInfo[]> {
    if (!coinTypes.length) return [];
    try {
      const { data } = await this.#client.queryDataOrThrow({
        query: QUERY_COIN_MARKET,
        variables: { assets: CoinMarketMapper.mapAssets(coinTypes) },
      });
      return CoinMarketMapper.mapCoinMarketInfos(coinTypes, data.coinMarket);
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

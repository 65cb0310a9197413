/** Prices of tokenised stocks, from their issuers. */
import * as v from 'valibot';
import { getApiCoinSymbol } from '@/coins/backendSymbols';
import type { CoinType } from '@/coins/coinType.table';
import { getTokenId } from '@/coins/tokenId';
import type { MarketDataOutput } from '@/database/prices/coinPrice';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { gql } from '@/services/backend/gql';
import { type GqlClient, getCoinGqlClient } from '@/services/backend/gqlClient';
import { amount, decimal, maybe, name, placesOf, type Read, readAnswer } from '@/utils/schema';
import { lazy } from '@/utils/singleton';

const ISSUER = 'ONDO';

const ondoReply = v.object({
  issuer: maybe(v.string()),
  price: maybe(v.object({ value: amount, changePercentage: maybe(decimal) })),
  marketData: maybe(
    v.object({
      status: maybe(v.string()),
      sharesMultiplier: maybe(amount),
      underlyingMarket: maybe(
        v.object({
          name: maybe(name),
          ticker: maybe(name),
          marketCap: maybe(amount),
          price: maybe(amount),
        }),
      ),
    }),
  ),
});
type OndoReply = Read<typeof ondoReply>;

const ondoAnswer = v.object({ ondoMarketData: placesOf(ondoReply) });

export interface OndoMarketDataAsset {
  cryptoCurrency: string;
  tokenId?: string;
}

/** For coins of other issuers, only the coin type is set. */
export interface OndoMarketData {
  coinType: CoinType;
  issuer?: typeof ISSUER;
  price?: { value: string; changePercentage?: string };
  marketDataStatus?: string;
  sharesMultiplier?: string;
  underlyingMarket?: { name?: string; ticker?: string; marketCap?: string; price?: string };
}

export const QUERY_ONDO_MARKET_DATA = gql<{
  assets: OndoMarketDataAsset[];
}>`query GetOndoMarketData($assets: [OndoMarketDataAsset!]!) {
  ondoMarketData(assets: $assets) {
    cryptoCurrency
    tokenId
    issuer
    price { value changePercentage source }
    marketData { status sharesMultiplier underlyingMarket { name ticker marketCap price } }
  }
}`;

function mapOndoMarketData(coinType: CoinType, reply: OndoReply | null | undefined): OndoMarketData {
  if (reply?.issuer !== ISSUER) return { coinType };
  const { price, marketData } = reply;
  return {
    coinType,
    issuer: ISSUER,
    price,
    marketDataStatus: marketData?.status,
    sharesMultiplier: marketData?.sharesMultiplier,
    underlyingMarket: marketData?.underlyingMarket,
  };
}

export const OndoMarketDataMapper = {
  mapAssets: (coinTypes: CoinType[]): OndoMarketDataAsset[] =>
    coinTypes.map(coinType => {
      const tokenId = getTokenId(coinType);
      return { cryptoCurrency: getApiCoinSymbol(coinType), ...(tokenId && { tokenId }) };
    }),

  mapOndoMarketDataList(coinTypes: CoinType[], replies: (OndoReply | null)[]): OndoMarketData[] {
    if (replies.length !== coinTypes.length) {
      throw new Error(
        `OndoMarketDataMapper.mapOndoMarketDataList >>> results count mismatch: expected ${coinTypes.length}, but got ${replies.length}.`,
      );
    }
    return coinTypes.map((coinType, position) => mapOndoMarketData(coinType, replies[position]));
  },
};

export class OndoMarketDataService {
  readonly #client: GqlClient;
  readonly #running = new Map<string, Promise<OndoMarketData[]>>();

  constructor(client: GqlClient) {
    this.#client = client;
  }

  /** Empty if the request fails. The page of a coin and its price ask at the same time, and share one request. */
  getOndoMarketData(coinTypes: CoinType[]): Promise<OndoMarketData[]> {
    const key = coinTypes.join();
    const answer = this.#running.get(key) ?? this.#ask(coinTypes).finally(() => this.#running.delete(key));
    this.#running.set(key, answer);
    return answer;
  }

  async #ask(coinTypes: CoinType[]): Promise<OndoMarketData[]> {
    if (!coinTypes.length) return [];
    try {
      const { data } = await this.#client.queryDataOrThrow({
        query: QUERY_ONDO_MARKET_DATA,
        variables: { assets: OndoMarketDataMapper.mapAssets(coinTypes) },
      });
      return OndoMarketDataMapper.mapOndoMarketDataList(
        coinTypes,
        readAnswer(ondoAnswer, data, 'getOndoMarketData').ondoMarketData,
      );
    } catch (error) {
      console.warn(
        `OndoMarketDataService.getOndoMarketData >> failed for coinTypes=${coinTypes.join(',')} error: ${error}`,
      );
      SentryWrapper.reportError(error, { domain: SentryDomain.APICall, caller: 'getOndoMarketData' });
      return [];
    }
  }
}

/** The issuer's price replaces the market's, but only for coins that have a market price. */
export function mergeOndoMarketDataOverlay(
  outputs: MarketDataOutput[],
  ondoMarketData: OndoMarketData[],
): MarketDataOutput[] {
  if (ondoMarketData.length !== outputs.length) return outputs;
  return outputs.map((output, position) => {
    const { issuer, price } = ondoMarketData[position] ?? {};
    if (issuer !== ISSUER || !price) return output;
    return { ...output, exchangeRate: price.value, priceChangeIn24Hours: price.changePercentage };
  });
}

export const getOndoMarketDataService = lazy(() => new OndoMarketDataService(getCoinGqlClient()));

/** Prices of tokenised stocks, from those who issue them. */
import { getApiCoinSymbol } from '@/coins/backendSymbols';
import type { CoinType } from '@/coins/coinType.table';
import { getTokenId } from '@/coins/tokenId';
import type { MarketDataOutput } from '@/database/prices/coinPrice';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { type GqlDocument, gql } from '@/services/backend/gql';
import { type GqlClient, getCoinGqlClient } from '@/services/backend/gqlClient';
import { readForeignAmount, readForeignNumber } from '@/utils/amounts';
import { lazy } from '@/utils/singleton';

const ISSUER = 'ONDO';

interface OndoReply {
  issuer?: string | null;
  price?: { value: string; changePercentage?: string | null; source?: string | null } | null;
  marketData?: {
    status?: string | null;
    sharesMultiplier?: string | null;
    underlyingMarket?: {
      name?: string | null;
      ticker?: string | null;
      marketCap?: string | null;
      price?: string | null;
    } | null;
  } | null;
}

export interface OndoMarketDataAsset {
  cryptoCurrency: string;
  tokenId?: string;
}

/** Of a coin that the issuer doesn't issue, only the coin type. */
export interface OndoMarketData {
  coinType: CoinType;
  issuer?: typeof ISSUER;
  price?: { value: string; changePercentage?: string };
  marketDataStatus?: string;
  sharesMultiplier?: string;
  underlyingMarket?: { name?: string; ticker?: string; marketCap?: string; price?: string };
}

export const QUERY_ONDO_MARKET_DATA: GqlDocument<
  { ondoMarketData: (OndoReply | null)[] },
  { assets: OndoMarketDataAsset[] }
> = gql`query GetOndoMarketData($assets: [OndoMarketDataAsset!]!) {
  ondoMarketData(assets: $assets) {
    cryptoCurrency
    tokenId
    issuer
    price { value changePercentage source }
    marketData { status sharesMultiplier underlyingMarket { name ticker marketCap price } }
  }
}`;

const orAbsent = <T>(value: T | null | undefined): T | undefined => value ?? undefined;

function mapOndoMarketData(coinType: CoinType, reply: OndoReply | null | undefined): OndoMarketData {
  if (reply?.issuer !== ISSUER) return { coinType };
  const { price, marketData } = reply;
  const market = marketData?.underlyingMarket;
  return {
    coinType,
    issuer: ISSUER,
    ...(price && { price: { value: price.value, changePercentage: orAbsent(price.changePercentage) } }),
    marketDataStatus: orAbsent(marketData?.status),
    sharesMultiplier: orAbsent(marketData?.sharesMultiplier),
    ...(market && {
      underlyingMarket: {
        name: orAbsent(market.name),
        ticker: orAbsent(market.ticker),
        marketCap: orAbsent(market.marketCap),
        price: orAbsent(market.price),
      },
    }),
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

  constructor(client: GqlClient) {
    this.#client = client;
  }

  /** Empty when it fails. */
  async getOndoMarketData(coinTypes: CoinType[]): Promise<OndoMarketData[]> {
    if (!coinTypes.length) return [];
    try {
      const { data } = await this.#client.queryDataOrThrow({
        query: QUERY_ONDO_MARKET_DATA,
        variables: { assets: OndoMarketDataMapper.mapAssets(coinTypes) },
      });
      return OndoMarketDataMapper.mapOndoMarketDataList(coinTypes, data.ondoMarketData);
    } catch (error) {
      console.warn(
        `OndoMarketDataService.getOndoMarketData >> failed for coinTypes=${coinTypes.join(',')} error: ${error}`,
      );
      SentryWrapper.reportError(error, { domain: SentryDomain.APICall, caller: 'getOndoMarketData' });
      return [];
    }
  }
}

/** The issuer's price counts before the market's. Whether a coin has a price at all is still for the market to say. */
export function mergeOndoMarketDataOverlay(
  outputs: MarketDataOutput[],
  ondoMarketData: OndoMarketData[],
): MarketDataOutput[] {
  if (ondoMarketData.length !== outputs.length) return outputs;
  return outputs.map((output, position) => {
    const { issuer, price } = ondoMarketData[position] ?? {};
    const exchangeRate = readForeignAmount(price?.value);
    if (issuer !== ISSUER || exchangeRate === undefined) return output;
    return { ...output, exchangeRate, priceChangeIn24Hours: readForeignNumber(price?.changePercentage) };
  });
}

export const getOndoMarketDataService = lazy(() => new OndoMarketDataService(getCoinGqlClient()));

import { getMainCoin, isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getChainIdByCoinType } from '@/coins/evmChains';
import { getTokenId } from '@/coins/tokenId';
import { type MarketDataOutput, UsdRateStatus } from '@/database/prices/coinPrice';
import { mapAsset } from '@/services/backend/assets';
import type { GqlError } from '@/services/backend/endpoint';
import type { Asset } from '@/services/backend/walletQueries';
import { readForeignAmount, readForeignNumber } from '@/utils/amounts';

type Figure = string | number | null;

export interface MarketFigures {
  priceUsd?: Figure;
  priceHistory1D?: Figure[] | null;
  priceHistory1W?: Figure[] | null;
  priceHistory1M?: Figure[] | null;
}

/** One coin's part of a reply, from either of the backend's two questions. */
export interface MarketReply extends MarketFigures {
  marketData?: MarketFigures | null;
  priceChangeIn24Hours?: Figure;
  assetTags?: string[] | null;
}

/** How the backend knows a coin of the user's own network. */
export interface MarketDataInput {
  chainId: number;
  tokenId?: string;
}

/** Its last price stands for a moment that can't be read; before the first there is none. */
function mapHistory(prices: Figure[] | null | undefined): number[] | undefined {
  if (!prices) return undefined;
  const known: number[] = [];
  for (const price of prices) {
    const figure = readForeignAmount(price) ?? known.at(-1);
    if (figure !== undefined) known.push(Number(figure));
  }
  return known;
}

/** Backend prices are US dollars; a price of nothing is none. */
function mapOutput(coinType: CoinType, reply: MarketReply): MarketDataOutput {
  const figures = reply.marketData ?? reply;
  const exchangeRate = readForeignAmount(figures.priceUsd);
  return {
    coinType,
    exchangeRate: exchangeRate ?? '0',
    usdRateStatus: exchangeRate === undefined ? UsdRateStatus.NotSupported : UsdRateStatus.HaveData,
    priceChangeIn24Hours: readForeignNumber(reply.priceChangeIn24Hours),
    assetTags: reply.assetTags ?? [],
    priceHistory1D: mapHistory(figures.priceHistory1D),
    priceHistory1W: mapHistory(figures.priceHistory1W),
    priceHistory1M: mapHistory(figures.priceHistory1M),
  };
}

/** An output that says why there is none. What is stored stays. */
const mapFailure = (coinType: CoinType, message: string): MarketDataOutput => ({
  coinType,
  exchangeRate: '0',
  usdRateStatus: UsdRateStatus.NotSupported,
  assetTags: [],
  message,
});

export const MarketDataSourceMapper = {
  mapQueryArguments: (coinTypes: CoinType[]): Asset[] => coinTypes.map(mapAsset),

  mapEvmQueryArguments: (coinTypes: CoinType[]): MarketDataInput[] =>
    coinTypes.map(coinType => ({
      chainId: getChainIdByCoinType(getMainCoin(coinType)) ?? 0,
      ...(isToken(coinType) && { tokenId: getTokenId(coinType) ?? undefined }),
    })),

  /** An error belongs to the coin at whose place in the list it happened. */
  mapMarketDataOutputsWithErrors: (
    coinTypes: CoinType[],
    replies: (MarketReply | null)[],
    errors: GqlError[] = [],
  ): MarketDataOutput[] =>
    coinTypes.map((coinType, position) => {
      const error = errors.find(({ path }) => path?.[1] === position);
      const reply = replies[position];
      if (error || !reply) return mapFailure(coinType, error?.message ?? 'The answer holds no market data.');
      return mapOutput(coinType, reply);
    }),

  mapErrorMarketDataOutputs: (coinTypes: CoinType[], error: unknown): MarketDataOutput[] =>
    coinTypes.map(coinType => mapFailure(coinType, String(error))),

  /** Without a rate: the last price of a retired coin means nothing any more. */
  mapDeprecatedMarketDataOutputs: (coinTypes: CoinType[]): MarketDataOutput[] =>
    coinTypes.map(coinType => mapOutput(coinType, {})),
};

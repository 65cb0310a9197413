import * as v from 'valibot';
import { getMainCoin, getTokenAddress, isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getChainIdByCoinType } from '@/coins/evmChains';
import { type MarketDataOutput, UsdRateStatus } from '@/database/prices/coinPrice';
import { mapAsset } from '@/services/backend/assets';
import type { GqlError } from '@/services/backend/endpoint';
import type { Asset } from '@/services/backend/walletQueries';
import { readForeignAmount } from '@/utils/amounts';
import { amount, decimal, listOf, maybe, type Read } from '@/utils/schema';

/**
 * An unreadable price is replaced by the one before it; leading ones are dropped. Written as a loop because there are
 * thousands of prices.
 */
const history = v.pipe(
  v.array(v.unknown()),
  v.transform(prices => {
    const known: number[] = [];
    for (const price of prices) {
      const isFigure = typeof price === 'number' && price >= 0 && Number.isFinite(price);
      const figure = isFigure ? price : (readForeignAmount(price as string) ?? known.at(-1));
      if (figure !== undefined) known.push(Number(figure));
    }
    return known;
  }),
);

const figures = v.object({
  priceUsd: maybe(amount),
  priceHistory1D: maybe(history),
  priceHistory1W: maybe(history),
  priceHistory1M: maybe(history),
});

/** One coin in a response of either query. */
export const marketReply = v.object({
  ...figures.entries,
  marketData: maybe(figures),
  priceChangeIn24Hours: maybe(decimal),
  assetTags: maybe(listOf('tags of a coin', v.string())),
});
export type MarketReply = Read<typeof marketReply>;

/** A coin of a custom network, as the backend identifies it. */
export interface MarketDataInput {
  chainId: number;
  tokenId?: string;
}

/** Prices are in US dollars. A price of 0 means that there is none. */
function mapOutput(coinType: CoinType, reply: MarketReply): MarketDataOutput {
  const prices = reply.marketData ?? reply;
  const exchangeRate = Number(prices.priceUsd) ? prices.priceUsd : undefined;
  return {
    coinType,
    exchangeRate: exchangeRate ?? '0',
    usdRateStatus: exchangeRate === undefined ? UsdRateStatus.NotSupported : UsdRateStatus.HaveData,
    priceChangeIn24Hours: reply.priceChangeIn24Hours,
    assetTags: reply.assetTags ?? [],
    priceHistory1D: prices.priceHistory1D,
    priceHistory1W: prices.priceHistory1W,
    priceHistory1M: prices.priceHistory1M,
  };
}

/** An output that says why there is no price. The stored price stays. */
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
      ...(isToken(coinType) && { tokenId: getTokenAddress(coinType) }),
    })),

  /** An error belongs to the coin at the same position in the list. */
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

  /** Without a price: the last price of a retired coin means nothing. */
  mapDeprecatedMarketDataOutputs: (coinTypes: CoinType[]): MarketDataOutput[] =>
    coinTypes.map(coinType => mapOutput(coinType, {})),
};

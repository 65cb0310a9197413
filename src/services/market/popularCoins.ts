import * as v from 'valibot';
import { getCoinTypeForCryptoCurrencyApi } from '@/coins/backendSymbols';
import { getTokenType } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getTokenItemFromMap, getTokenMapValues } from '@/coins/tokenMap';
import { type APICache, getAPICache } from '@/services/backend/apiCache';
import { gql } from '@/services/backend/gql';
import { type GqlClient, getCoinGqlClient } from '@/services/backend/gqlClient';
import { getCoinConfigRepo } from '@/services/coins/coinConfigRepository';
import type { MarketFilter } from '@/state/marketFilter';
import { figure, listOf, maybe, name, picture, type Read, readAnswer } from '@/utils/schema';
import { lazy } from '@/utils/singleton';
import { now } from '@/utils/time';

const platform = v.object({ networkId: v.string(), contractAddress: v.string() });
type Platform = Read<typeof platform>;

/** The chains of a token: a list, or the contracts by chain. */
const platforms = v.union([
  listOf('chains of a coin', platform),
  v.pipe(
    v.record(v.string(), v.unknown()),
    v.transform(contracts =>
      Object.entries(contracts).flatMap(([networkId, contractAddress]): Platform[] =>
        typeof contractAddress === 'string' ? [{ networkId, contractAddress }] : [],
      ),
    ),
  ),
]);

/** One coin, on all chains where it exists. */
const popularCoin = v.object({
  symbol: name,
  name,
  image: maybe(picture),
  /** In US dollars. */
  currentPrice: maybe(figure),
  priceChangePercentage24h: maybe(figure),
  /** The backend's name for the coin's own chain. */
  qdNetworkId: maybe(v.string()),
  assetType: maybe(v.string()),
  platforms: maybe(platforms),
  marketCap: maybe(figure),
  marketCapRank: maybe(figure),
  totalVolume: maybe(figure),
  assetTags: maybe(listOf('tags of a coin', v.string())),
});
export type PopularCoin = Read<typeof popularCoin>;

const popularCoins = listOf('popular coins', popularCoin);

const COIN_ASSET_TYPE = 'COIN';
const CACHE_VERSION = 'v2';
export const CACHE_MAX_AGE = 300_000;
const CACHE_BYPASS_MAX_AGE = 0;

const QUERY_TRENDS_DATA = gql<MarketFilter>`query GetPopularCoins($category: PopularCoinCategory, $sort: PopularCoinSort) {
  popularCoins(category: $category, sort: $sort) {
    symbol name image currentPrice priceChangePercentage24h qdNetworkId assetType platforms
    marketCap marketCapRank totalVolume assetTags
  }
}`;

export class PopularCoinsService {
  readonly #client: GqlClient;
  readonly #cache: APICache;

  constructor(client: GqlClient, cache: APICache) {
    this.#client = client;
    this.#cache = cache;
  }

  /** If the request fails, the last list for the same filter is used. */
  getPopularCoins(filter: MarketFilter, isForced = false): Promise<PopularCoin[]> {
    return this.#cache.fetchWithCache({
      schema: popularCoins,
      apiCall: () => this.queryPopularCoins(filter),
      storageKey: PopularCoinsService.getCacheKey(filter),
      maxAge: isForced ? CACHE_BYPASS_MAX_AGE : CACHE_MAX_AGE,
    });
  }

  /** When the list for a filter was loaded, if that is too long ago: the last request has failed then. */
  async findOldListTime(filter: MarketFilter): Promise<number | undefined> {
    const updatedAt = (await this.#cache.get(PopularCoinsService.getCacheKey(filter)))?.updatedAt;
    const age = now() - (updatedAt ?? 0);
    // A time that lies ahead was written while the clock was ahead.
    return updatedAt && (age < 0 || age > CACHE_MAX_AGE) ? updatedAt : undefined;
  }

  async queryPopularCoins({ category, sort }: MarketFilter): Promise<PopularCoin[]> {
    const { data } = await this.#client.queryDataOrThrow({
      query: QUERY_TRENDS_DATA,
      variables: { category, sort },
    });
    return readAnswer(v.object({ popularCoins }), data, 'getPopularCoins').popularCoins;
  }

  static getCacheKey = ({ category, sort }: MarketFilter): string =>
    `market.popularCoins.${CACHE_VERSION}.${category}.${sort}`;
}

export const getPopularCoinsService = lazy(() => new PopularCoinsService(getCoinGqlClient(), getAPICache()));

/** Names and symbols by coin type in lower case. Doesn't include networks that are added later. */
export const getCoinTypeToDisplayInfoMap = lazy(
  () =>
    new Map(
      [...Object.values(getCoinConfigRepo().getCoinMap()), ...getTokenMapValues()].map(
        ({ coinType, name, symbol }) => [coinType.toLowerCase(), { name, symbol }],
      ),
    ),
);

function findChain(networkId: string | undefined): CoinType | undefined {
  try {
    return networkId ? getCoinTypeForCryptoCurrencyApi(networkId) : undefined;
  } catch {
    // A chain that this version of the app doesn't know.
    return undefined;
  }
}

/** The coin types of a coin, one for each chain. Its own chain comes first. */
export function findCoinTypes({ assetType, qdNetworkId, platforms }: PopularCoin): CoinType[] {
  const own = assetType === COIN_ASSET_TYPE ? findChain(qdNetworkId) : undefined;
  const tokens = (platforms ?? []).map(({ networkId, contractAddress }) => {
    const chain = findChain(networkId);
    return chain && getTokenItemFromMap(getTokenType(chain, contractAddress))?.coinType;
  });
  return [...new Set([own, ...tokens].filter(coinType => !!coinType))] as CoinType[];
}

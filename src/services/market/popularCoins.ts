import { getCoinTypeForCryptoCurrencyApi } from '@/coins/backendSymbols';
import { getTokenType } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getTokenItemFromMap, getTokenMapValues } from '@/coins/tokenMap';
import { type APICache, getAPICache } from '@/services/backend/apiCache';
import { type GqlDocument, gql } from '@/services/backend/gql';
import { type GqlClient, getCoinGqlClient } from '@/services/backend/gqlClient';
import { getCoinConfigRepo } from '@/services/coins/coinConfigRepository';
import type { MarketFilter } from '@/state/marketFilter';
import { lazy } from '@/utils/singleton';

/** One coin, on all chains where it lives. */
export interface PopularCoin {
  symbol: string;
  name: string;
  image?: string | null;
  /** In US dollars. */
  currentPrice?: number | null;
  priceChangePercentage24h?: number | null;
  /** The backend's name of its own chain. */
  qdNetworkId?: string | null;
  assetType?: string | null;
  platforms?: { networkId: string; contractAddress: string }[] | null;
  marketCap: number | null;
  marketCapRank: number | null;
  totalVolume: number | null;
  assetTags?: string[] | null;
}

const COIN_ASSET_TYPE = 'COIN';
const CACHE_VERSION = 'v2';
const CACHE_MAX_AGE = 300_000;
const CACHE_BYPASS_MAX_AGE = 0;

const QUERY_TRENDS_DATA: GqlDocument<{ popularCoins: PopularCoin[] }, MarketFilter> =
  gql`query GetPopularCoins($category: PopularCoinCategory, $sort: PopularCoinSort) {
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

  /** An older list of the same filter serves when nothing newer comes. */
  getPopularCoins(filter: MarketFilter, isForced = false): Promise<PopularCoin[]> {
    return this.#cache.fetchWithCache({
      apiCall: () => this.queryPopularCoins(filter),
      storageKey: PopularCoinsService.getCacheKey(filter),
      maxAge: isForced ? CACHE_BYPASS_MAX_AGE : CACHE_MAX_AGE,
    });
  }

  async queryPopularCoins({ category, sort }: MarketFilter): Promise<PopularCoin[]> {
    const { data } = await this.#client.queryDataOrThrow({
      query: QUERY_TRENDS_DATA,
      variables: { category, sort },
    });
    return data.popularCoins;
  }

  static getCacheKey = ({ category, sort }: MarketFilter): string =>
    `market.popularCoins.${CACHE_VERSION}.${category}.${sort}`;
}

export const getPopularCoinsService = lazy(() => new PopularCoinsService(getCoinGqlClient(), getAPICache()));

/** Names and symbols by coin type in small letters; a network that is added later is not in it. */
export const getCoinTypeToDisplayInfoMap = lazy(
  () =>
    new Map(
      [...Object.values(getCoinConfigRepo().getCoinMap()), ...getTokenMapValues()].map(
        ({ coinType, name, symbol }) => [coinType.toLowerCase(), { name, symbol }],
      ),
    ),
);

function findChain(networkId: string | null | undefined): CoinType | undefined {
  try {
    return networkId ? getCoinTypeForCryptoCurrencyApi(networkId) : undefined;
  } catch {
    // Newer than this application.
    return undefined;
  }
}

/** Under which types this application knows the coin, one for each chain; its own chain comes first. */
export function findCoinTypes({ assetType, qdNetworkId, platforms }: PopularCoin): CoinType[] {
  const own = assetType === COIN_ASSET_TYPE ? findChain(qdNetworkId) : undefined;
  const tokens = (Array.isArray(platforms) ? platforms : []).map(({ networkId, contractAddress }) => {
    const chain = findChain(networkId);
    return chain && getTokenItemFromMap(getTokenType(chain, contractAddress))?.coinType;
  });
  return [...new Set([own, ...tokens].filter(coinType => !!coinType))] as CoinType[];
}

/** The currencies of the swap backend, and its names for them. */

import * as v from 'valibot';
import { getMainCoin, getTokenType, isCustomEvm, isEvmToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { CryptoExchangeGqlNetworkMap, GqlNetworkEnum } from '@/coins/swapNetworks.table';
import { getTokenItemFromMap } from '@/coins/tokenMap';
import { gql } from '@/services/backend/gql';
import { getSwapGqlClient } from '@/services/backend/gqlClient';
import { getSymbolOrUndefined } from '@/services/coins/coinLookup';
import { TokenUtils } from '@/services/coins/tokenUtils';
import { foreignText } from '@/utils/foreignText';
import { listOf, maybe, name, picture, placesOf, type Read, readAnswer } from '@/utils/schema';
import { isSameText } from '@/utils/texts';

export interface ExchangeCurrency {
  coinType: CoinType;
  symbol: string;
  name: string;
}

export interface ExchangeSupportedCurrency {
  currency: ExchangeCurrency;
  isSupported: boolean;
}

export interface ExchangeSearchCurrency extends ExchangeCurrency {
  logoUrl?: string;
}

export interface GqlCurrency {
  symbol: string;
  name: string;
  /** Absent for a network's own coin. */
  tokenAddress?: string;
  network: string;
}

type GqlCurrencyInput = Omit<GqlCurrency, 'name'>;

/** Coins that have another name at the backend. */
const NAMES: Readonly<Record<CoinType, { name?: string; symbol: string }>> = {
  [CoinType.ARETH]: { name: 'Ethereum', symbol: 'ETH' },
  [CoinType.OETH]: { name: 'Optimism', symbol: 'ETH' },
  [CoinType.ZKS]: { name: 'zkSync Era', symbol: 'ETH' },
  [CoinType.LINEA]: { name: 'Linea', symbol: 'ETH' },
  [CoinType.BASE]: { name: 'Base', symbol: 'ETH' },
  [CoinType.MATIC]: { symbol: 'MATIC' },
};

const findNetwork = (coinType: CoinType): GqlNetworkEnum | undefined =>
  isCustomEvm(coinType)
    ? GqlNetworkEnum.CustomEvm
    : (CryptoExchangeGqlNetworkMap[coinType] ?? CryptoExchangeGqlNetworkMap[getMainCoin(coinType)]);

/** Whether the backend has a name for the coin's network. */
export const hasSwapNetwork = (coinType: CoinType): boolean => !!findNetwork(coinType);

export const GqlCurrencyMapper = {
  fromCurrency(coinType: CoinType, symbol: string, name: string): GqlCurrency {
    return {
      symbol,
      name,
      ...NAMES[coinType],
      tokenAddress: TokenUtils.hasTokenAddress(coinType) ? TokenUtils.getTokenAddress(coinType) : undefined,
      network: GqlCurrencyMapper.mapGqlNetworkFromCoinType(coinType),
    };
  },

  fromExchangeDomain: ({ coinType, symbol, name }: ExchangeCurrency): GqlCurrency =>
    GqlCurrencyMapper.fromCurrency(coinType, symbol, name),

  mapGqlNetworkFromCoinType(coinType: CoinType): GqlNetworkEnum {
    const network = findNetwork(coinType);
    if (!network) throw new Error(`GqlCurrencyMapper.mapGqlNetworkFromCoinType unknown coinType=${coinType}`);
    return network;
  },
};

export const GqlQueryCurrencyMapper = {
  fromExchangeDomain(currency: ExchangeCurrency): GqlCurrencyInput {
    const { name: _, ...input } = GqlCurrencyMapper.fromExchangeDomain(currency);
    return input;
  },
};

/** The main coins of a network. Gold and silver share one. For Bitcoin, the last type is the usual one. */
const coinTypesOf = (network: string): CoinType[] =>
  Object.entries(CryptoExchangeGqlNetworkMap)
    .filter(([, name]) => name === network)
    .map(([coinType]) => coinType);

const foundCurrency = v.object({
  symbol: name,
  name,
  tokenAddress: maybe(v.string()),
  network: v.string(),
  logoURI: maybe(picture),
});
type FoundCurrency = Read<typeof foundCurrency>;

const searchAnswer = v.object({ searchCurrencies: listOf('found currencies', foundCurrency) });
const currenciesAnswer = v.object({ getCurrencies: placesOf(v.object({ isSupported: v.boolean() })) });

export const ExchangeSearchCurrencyMapper = {
  /** Undefined if the app doesn't know a coin with this name on this network. */
  fromGqlSearchCurrency(found: FoundCurrency): ExchangeSearchCurrency | undefined {
    const { network, tokenAddress, symbol, name, logoURI } = found;
    const coinType = ExchangeSearchCurrencyMapper.findCoinType(network, symbol, tokenAddress);
    if (!coinType) return undefined;
    return {
      coinType,
      symbol: foreignText(symbol, 20),
      name: foreignText(name, 40),
      ...(logoURI && { logoUrl: logoURI }),
    };
  },

  findCoinType(network: string, symbol: string, tokenAddress?: string | null): CoinType | undefined {
    const coinTypes = coinTypesOf(network);
    const [mainCoinType] = coinTypes;
    if (tokenAddress && mainCoinType) {
      const coinType = getTokenType(getMainCoin(mainCoinType), tokenAddress);
      return getTokenItemFromMap(coinType)?.coinType ?? coinType;
    }
    return coinTypes.findLast(coinType =>
      isSameText(NAMES[coinType]?.symbol ?? getSymbolOrUndefined(coinType) ?? '', symbol),
    );
  },
};

const CurrenciesQuery = gql<{ arg: { currencies: GqlCurrencyInput[] } }>`query ($arg: CurrenciesInput!) {
  getCurrencies(arg: $arg) { isSupported currency { symbol network tokenAddress name } }
}`;

const SearchQuery = gql<{ arg: string }>`query ($arg: String!) {
  searchCurrencies(arg: $arg) { symbol name tokenAddress network logoURI }
}`;

export const GET_CURRENCIES_CHUNK_SIZE = 200;

/** Wallets hold hundreds of EVM tokens, and providers accept them all. */
export const checkIsPresumedSupportedBySwapBackend = (coinType: CoinType): boolean =>
  isEvmToken(coinType) && !isCustomEvm(coinType);

export const partitionExchangeCurrencies = (currencies: readonly ExchangeCurrency[]) => ({
  presumedSupported: currencies.filter(({ coinType }) => checkIsPresumedSupportedBySwapBackend(coinType)),
  toQuery: currencies.filter(({ coinType }) => !checkIsPresumedSupportedBySwapBackend(coinType)),
});

/** Returns the coins that can be swapped. */
export async function fetchSupportedCurrencies(
  currencies: readonly ExchangeCurrency[],
): Promise<ExchangeSupportedCurrency[]> {
  const { presumedSupported, toQuery } = partitionExchangeCurrencies(currencies);
  const chunks = Array.from({ length: Math.ceil(toQuery.length / GET_CURRENCIES_CHUNK_SIZE) }, (_, index) =>
    toQuery.slice(index * GET_CURRENCIES_CHUNK_SIZE, (index + 1) * GET_CURRENCIES_CHUNK_SIZE),
  );
  const answers = await Promise.all(
    chunks.map(async chunk => {
      const variables = { arg: { currencies: chunk.map(GqlQueryCurrencyMapper.fromExchangeDomain) } };
      const { data } = await getSwapGqlClient().queryDataOrThrow({ query: CurrenciesQuery, variables });
      const { getCurrencies } = readAnswer(currenciesAnswer, data, 'getCurrencies');
      return chunk.map((currency, index) => ({
        currency,
        isSupported: !!getCurrencies[index]?.isSupported,
      }));
    }),
  );
  return [...presumedSupported.map(currency => ({ currency, isSupported: true })), ...answers.flat()];
}

/** They find any coin. A recovery phrase that somebody pastes into the wrong field gives nothing away by them. */
const MOST_SEARCHED_WORDS = 4;

/** May include coins that aren't in the wallet. */
export async function searchCurrencies(keyword: string): Promise<ExchangeSearchCurrency[]> {
  const { data } = await getSwapGqlClient().queryDataOrThrow({
    query: SearchQuery,
    variables: { arg: keyword.split(/[\s,;]+/, MOST_SEARCHED_WORDS).join(' ') },
  });
  return readAnswer(searchAnswer, data, 'searchCurrencies').searchCurrencies.flatMap(
    found => ExchangeSearchCurrencyMapper.fromGqlSearchCurrency(found) ?? [],
  );
}

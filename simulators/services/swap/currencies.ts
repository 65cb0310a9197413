/** The coins that can be swapped, and their names in the swap backend and on the chains. */
import { COIN_TYPE_VS_API_COIN_SYMBOL_MAP } from '@/coins/backendSymbols.table';
import { CoinType } from '@/coins/coinType.table';
import { CryptoExchangeGqlNetworkMap } from '@/coins/swapNetworks.table';
import { type Asset, findAsset, tokensOf } from '../coin/assets';
import { isPaidInto } from './deposits';

export interface Currency {
  symbol: string;
  name?: string;
  tokenAddress?: string | null;
  network: string;
}

export interface SwapAsset extends Asset {
  coinType: CoinType;
}

const SYMBOLS: Readonly<Record<CoinType, string>> = COIN_TYPE_VS_API_COIN_SYMBOL_MAP;

/** The start of the coin types of a chain's tokens. */
const prefixOf = (coinType: CoinType): string =>
  coinType === CoinType.ETH ? CoinType.ETH_PREFIX : `${coinType}:`;

/** Where several coins share a network, the last one that is called so. */
export function findSwapAsset({ network, tokenAddress, symbol }: Currency): SwapAsset | undefined {
  const found = Object.entries(CryptoExchangeGqlNetworkMap).flatMap(([coinType, name]) => {
    const asset = name === network && findAsset(SYMBOLS[coinType] ?? '', tokenAddress);
    return asset && !asset.isTestnet && isPaidInto(asset.chain)
      ? { ...asset, coinType: tokenAddress ? prefixOf(coinType) + tokenAddress : coinType }
      : [];
  });
  return found.findLast(asset => asset.symbol === symbol) ?? found.at(-1);
}

const MOST_FOUND = 20;

/** By name, symbol or a token's address, the networks' own coins first. */
export function searchCurrencies(keyword: string): Required<Currency>[] {
  const wanted = keyword.trim().toLowerCase();
  const networks = Object.entries(CryptoExchangeGqlNetworkMap).flatMap(([coinType, network]) => {
    const asset = findAsset(SYMBOLS[coinType] ?? '');
    return asset && !asset.isTestnet && isPaidInto(asset.chain) ? { asset, network } : [];
  });
  const coins = networks.map(({ asset: { symbol, name }, network }) => ({
    symbol,
    name,
    tokenAddress: null,
    network,
  }));
  const tokens = networks.flatMap(({ asset, network }) =>
    tokensOf(asset.chain).map(({ symbol, name, contractAddress }) => ({
      symbol,
      name,
      tokenAddress: contractAddress,
      network,
    })),
  );
  return [...coins, ...tokens]
    .filter(({ symbol, name, tokenAddress }) =>
      `${symbol} ${name} ${tokenAddress ?? ''}`.toLowerCase().includes(wanted),
    )
    .slice(0, MOST_FOUND);
}

import { isChainOf, isTestnet } from '@/coins/coinConfig';
import { coinTypeToCoinMap } from '@/coins/coins.table';
import { getMainCoin, isCustomEvm } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { getNetworkChipCoinType } from '@/coins/featureCoins';
import { getAddrIndexInDecimals } from '@/coins/keyId';
import { Config } from '@/platform/config/config';
import type { QDFlowType } from '@/utils/cardId';
import { getCoinConfigRepo } from './coinConfigRepository';
import { requireCoin } from './coinLookup';

const find = (coinType: CoinType) => getCoinConfigRepo().getCoin(coinType);

/** Empty for an unknown chain. */
const nameOf = (coinType: CoinType): string => find(coinType)?.name ?? '';

/** Facts about the chain of a coin or token. Only `getSymbol` and `getDecimal` are about the token itself. */
export const CoinUtils = {
  getSymbolByCoinType: (coinType: CoinType): string =>
    requireCoin(getMainCoin(coinType), 'getSymbolByCoinType').symbol,

  safeGetSymbolByCoinType: (coinType: CoinType): string | undefined => find(coinType)?.symbol,

  getDecimalsByCoinType: (coinType: CoinType): number =>
    requireCoin(getMainCoin(coinType), 'getDecimalsByCoinType').decimals,

  /** The name that exchanges and other wallets use: "Bitcoin" for all its kinds of addresses. */
  getNetworkName: (coinType: CoinType): string => nameOf(getNetworkChipCoinType(coinType)),

  /** A name such as "Ethereum 1". The stored names of addresses are only numbers. */
  getAddressName: (coinType: CoinType, label = ''): string => `${nameOf(coinType)} ${label}`.trim(),

  getCoinNameByCoinType: nameOf,
  getMainCoinNameByCoinType: nameOf,

  getExploreUrlByCoinType: (coinType: CoinType): string => find(coinType)?.explorerUrl ?? '',

  /** Empty if a custom network has no explorer. */
  getTxExploreUrlByCoinType(coinType: CoinType, txId: string): string {
    const url = find(coinType)?.explorerTxUrl;
    return url ? url + txId : '';
  },

  getExploreAddressUrlByCoinType: (coinType: CoinType): string => find(coinType)?.explorerAddressUrl ?? '',

  /** Appends the contract's address. Explorers of custom networks show contracts like any address. */
  getExploreTokenContractAddressUrlByCoinType(coinType: CoinType): string | undefined {
    if (isCustomEvm(coinType)) return find(coinType)?.explorerAddressUrl || undefined;
    return coinTypeToCoinMap[getMainCoin(coinType)]?.explorer.token;
  },

  getIsSupportedCoinType(coinType: CoinType, flowType: QDFlowType): boolean {
    const chain = find(coinType);
    return !!chain && isChainOf(flowType, chain);
  },

  isTestnet,

  /** A private node that protects transactions from front-running (MEV). Undefined if the chain has none. */
  getTxMEVRpcUrlByCoinType: (coinType: CoinType): string | undefined =>
    getMainCoin(coinType) === CoinType.ETH ? Config.getEthereumMevUrl() || undefined : undefined,

  getAddressIndexFromKeyId: getAddrIndexInDecimals,
};

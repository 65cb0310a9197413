import { type CoinConfig, isTestnet } from '@/coins/coinConfig';
import { coinTypeToCoinMap } from '@/coins/coins.table';
import { getMainCoin, isCustomEvm } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { getNetworkChipCoinType } from '@/coins/featureCoins';
import { getAddrIndexInDecimals } from '@/coins/keyId';
import { Config } from '@/platform/config/config';
import { QDFlowType } from '@/utils/cardId';
import { getCoinConfigRepo } from './coinConfigRepository';
import { requireCoin } from './coinLookup';

const SUPPORT = {
  [QDFlowType.QDMFlow]: 'isSupportedMCard',
  [QDFlowType.QDUFlow]: 'isSupportedUvoCard',
  [QDFlowType.QDRFlow]: 'isSupportedRoCard',
  [QDFlowType.SWFlow]: 'isSupportedHotWallet',
} as const satisfies Record<QDFlowType, keyof CoinConfig>;

const find = (coinType: CoinType) => getCoinConfigRepo().getCoin(coinType);

/** Empty for a chain that nobody knows. */
const nameOf = (coinType: CoinType): string => find(coinType)?.name ?? '';

/** What is known of the chain of a coin or token. `getSymbol` and `getDecimal` answer for a token itself. */
export const CoinUtils = {
  getSymbolByCoinType: (coinType: CoinType): string =>
    requireCoin(getMainCoin(coinType), 'getSymbolByCoinType').symbol,

  safeGetSymbolByCoinType: (coinType: CoinType): string | undefined => find(coinType)?.symbol,

  getDecimalsByCoinType: (coinType: CoinType): number =>
    requireCoin(getMainCoin(coinType), 'getDecimalsByCoinType').decimals,

  /** As exchanges and other wallets call it: "Bitcoin", whichever kind of its addresses a coin type stands for. */
  getNetworkName: (coinType: CoinType): string => nameOf(getNetworkChipCoinType(coinType)),

  /** An address as people know it: "Ethereum 1". By themselves, the addresses of a wallet have numbers for names. */
  getAddressName: (coinType: CoinType, label = ''): string => `${nameOf(coinType)} ${label}`.trim(),

  getCoinNameByCoinType: nameOf,
  getMainCoinNameByCoinType: nameOf,

  getExploreUrlByCoinType: (coinType: CoinType): string => find(coinType)?.explorerUrl ?? '',

  /** Empty where the user's network has no explorer. */
  getTxExploreUrlByCoinType(coinType: CoinType, txId: string): string {
    const url = find(coinType)?.explorerTxUrl;
    return url ? url + txId : '';
  },

  getExploreAddressUrlByCoinType: (coinType: CoinType): string => find(coinType)?.explorerAddressUrl ?? '',

  /** The contract's address is appended. An explorer of the user's own shows contracts like any address. */
  getExploreTokenContractAddressUrlByCoinType(coinType: CoinType): string | undefined {
    if (isCustomEvm(coinType)) return find(coinType)?.explorerAddressUrl || undefined;
    return coinTypeToCoinMap[getMainCoin(coinType)]?.explorer.token;
  },

  getIsSupportedCoinType: (coinType: CoinType, flowType: QDFlowType): boolean =>
    !!find(coinType)?.[SUPPORT[flowType]],

  isTestnet,

  /** A private node that protects transactions from front-running (MEV); undefined where no such node is known. */
  getTxMEVRpcUrlByCoinType: (coinType: CoinType): string | undefined =>
    getMainCoin(coinType) === CoinType.ETH ? Config.getEthereumMevUrl() || undefined : undefined,

  getAddressIndexFromKeyId: getAddrIndexInDecimals,
};

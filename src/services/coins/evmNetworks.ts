/** The EVM chains that this application can reach: the official ones and the user's own. */
import { getCustomEvmCoinTypeByChainId, isEvm } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getOfficialSupportedChainIds } from '@/coins/evmChains';
import { EVM_CHAIN_MAP, EVM_COINTYPE_TO_CHAINID_MAP } from '@/coins/evmChains.table';
import { Config } from '@/platform/config/config';
import { getNodeProxyHeaders } from '@/services/http/makerHeaders';
import type { CustomEvm } from '@/state/customEvm';
import { getCustomEvms } from './coinConfigRepository';
import { CoinUtils } from './coinUtils';

export interface EvmConfig {
  mainCoinType: CoinType;
  symbol?: string;
  rpcUrl: string;
  chainId: number;
}

/** The node proxy's endpoint of an official chain. */
export const getMRVUrlByChainId = (chainId: number): string =>
  `${Config.getProxyApiUrl()}web3/${chainId}/submission`;

/** Where to post JSON-RPC, and the headers that aren't secret. */
export const getNodeProxyInfo = (chainId = 1) => ({
  url: getMRVUrlByChainId(chainId),
  headers: getNodeProxyHeaders(),
});

/** How to reach an EVM chain; nothing for other chains. A user's own network comes with its node. */
export function mapEvmConfig(mainCoinType: CoinType, customEvm?: CustomEvm): EvmConfig | undefined {
  if (!isEvm(mainCoinType)) return undefined;
  if (customEvm) {
    const { symbol, rpcUrl, chainId } = customEvm;
    return { mainCoinType, symbol, rpcUrl, chainId };
  }
  // Of an official chain. Without its record, nobody knows the node of a user's network.
  const chainId = EVM_COINTYPE_TO_CHAINID_MAP[mainCoinType];
  if (chainId === undefined) return undefined;
  return {
    mainCoinType,
    symbol: CoinUtils.safeGetSymbolByCoinType(mainCoinType),
    rpcUrl: getMRVUrlByChainId(chainId),
    chainId,
  };
}

const findCustomEvm = (chainId: number) =>
  Object.values(getCustomEvms().getCustomEvmMap()).find(network => network.chainId === chainId);

/** Compares numbers: a chain ID in a text is never found. */
export const isChainIdSupported = (chainId: number): boolean =>
  getOfficialSupportedChainIds().includes(chainId) || !!findCustomEvm(chainId);

/** An official chain comes before a user's own copy of it. */
export function getCoinTypeByChainId(chainId: number): CoinType | undefined {
  return (
    EVM_CHAIN_MAP[chainId]?.coinType ?? (findCustomEvm(chainId) && getCustomEvmCoinTypeByChainId(chainId))
  );
}

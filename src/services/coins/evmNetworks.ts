/** The EVM chains that the app can reach: official ones and the user's own. */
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

/** The node proxy's endpoint for an official chain. */
export const getMRVUrlByChainId = (chainId: number): string =>
  `${Config.getProxyApiUrl()}web3/${chainId}/submission`;

/** The URL for JSON-RPC requests, and the headers that aren't secret. */
export const getNodeProxyInfo = (chainId = 1) => ({
  url: getMRVUrlByChainId(chainId),
  headers: getNodeProxyHeaders(),
});

/** How to reach an EVM chain; undefined for other chains. Custom networks bring their own node. */
export function mapEvmConfig(mainCoinType: CoinType, customEvm?: CustomEvm): EvmConfig | undefined {
  if (!isEvm(mainCoinType)) return undefined;
  if (customEvm) {
    const { symbol, rpcUrl, chainId } = customEvm;
    return { mainCoinType, symbol, rpcUrl, chainId };
  }
  // An official chain. A custom network without a stored record has no known node.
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

/** The chain ID must be a number: a text is never found. */
export const isChainIdSupported = (chainId: number): boolean =>
  getOfficialSupportedChainIds().includes(chainId) || !!findCustomEvm(chainId);

/** If the user added an official chain too, the official one is used. */
export function getCoinTypeByChainId(chainId: number): CoinType | undefined {
  return (
    EVM_CHAIN_MAP[chainId]?.coinType ?? (findCustomEvm(chainId) && getCustomEvmCoinTypeByChainId(chainId))
  );
}

/** The official EVM chains by their published EIP-155 numbers, in ascending order. */
import { CoinType } from './coinType.table';

export enum EvmChainId {
  ETHEREUM_MAINNET = 1,
  OPTIMISM_MAINNET = 10,
  FLARE_MAINNET = 14,
  SONGBIRD_MAINNET = 19,
  BSC_MAINNET = 56,
  ETHEREUM_CLASSIC_MAINNET = 61,
  THUNDERCORE_MAINNET = 108,
  POLYGON_MAINNET = 137,
  ZKSYNC_MAINNET = 324,
  BASE_MAINNET = 8453,
  ARBITRUM_MAINNET = 42161,
  AVALANCHE_MAINNET = 43114,
  LINEA_MAINNET = 59144,
  ARBITRUM_SEPOLIA = 421614,
}

export interface EvmChain {
  coinType: CoinType;
  name: string;
}

export const EVM_CHAIN_MAP: Readonly<Record<number, EvmChain>> = {
  [EvmChainId.ETHEREUM_MAINNET]: { coinType: CoinType.ETH, name: 'Ethereum' },
  [EvmChainId.OPTIMISM_MAINNET]: { coinType: CoinType.OETH, name: 'Optimism' },
  [EvmChainId.FLARE_MAINNET]: { coinType: CoinType.FLR, name: 'Flare' },
  [EvmChainId.SONGBIRD_MAINNET]: { coinType: CoinType.SGB, name: 'Songbird' },
  [EvmChainId.BSC_MAINNET]: { coinType: CoinType.BSC, name: 'BNB Smart Chain' },
  [EvmChainId.ETHEREUM_CLASSIC_MAINNET]: { coinType: CoinType.ETC, name: 'Ethereum Classic' },
  [EvmChainId.THUNDERCORE_MAINNET]: { coinType: CoinType.TT, name: 'ThunderCore' },
  [EvmChainId.POLYGON_MAINNET]: { coinType: CoinType.MATIC, name: 'Polygon' },
  [EvmChainId.ZKSYNC_MAINNET]: { coinType: CoinType.ZKS, name: 'zkSync Era' },
  [EvmChainId.BASE_MAINNET]: { coinType: CoinType.BASE, name: 'Base' },
  [EvmChainId.ARBITRUM_MAINNET]: { coinType: CoinType.ARETH, name: 'Arbitrum' },
  [EvmChainId.AVALANCHE_MAINNET]: { coinType: CoinType.AVAXC, name: 'Avalanche C-Chain' },
  [EvmChainId.LINEA_MAINNET]: { coinType: CoinType.LINEA, name: 'Linea' },
  [EvmChainId.ARBITRUM_SEPOLIA]: { coinType: CoinType.ARETH_SEPOLIA, name: 'Arbitrum Sepolia' },
};

export const EVM_COINTYPE_TO_CHAINID_MAP: Readonly<Record<CoinType, number>> = Object.fromEntries(
  Object.entries(EVM_CHAIN_MAP).map(([chainId, { coinType }]) => [coinType, Number(chainId)]),
);

/** The official EVM chains by chain ID (EIP-155), in ascending order. */
import { CoinMap } from './coins.table';
import { CoinType } from './coinType.table';

/**
 * A numeric enum also maps numbers back to names, so Object.values returns both. Whoever lists the
 * IDs must filter for numbers, as getOfficialSupportedChainIds does.
 */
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

const chain = (coinType: keyof typeof CoinMap): EvmChain => ({ coinType, name: CoinMap[coinType].name });

/**
 * Integer keys are iterated in ascending order, however they are written here, and
 * getEvmMainCoinTypes passes that order on. An entry also makes parseNetworkRequest refuse its
 * chain ID for newly added networks.
 */
export const EVM_CHAIN_MAP: Readonly<Record<number, EvmChain>> = {
  [EvmChainId.ETHEREUM_MAINNET]: chain(CoinType.ETH),
  [EvmChainId.OPTIMISM_MAINNET]: chain(CoinType.OETH),
  [EvmChainId.FLARE_MAINNET]: chain(CoinType.FLR),
  [EvmChainId.SONGBIRD_MAINNET]: chain(CoinType.SGB),
  [EvmChainId.BSC_MAINNET]: chain(CoinType.BSC),
  [EvmChainId.ETHEREUM_CLASSIC_MAINNET]: chain(CoinType.ETC),
  [EvmChainId.THUNDERCORE_MAINNET]: chain(CoinType.TT),
  [EvmChainId.POLYGON_MAINNET]: chain(CoinType.MATIC),
  [EvmChainId.ZKSYNC_MAINNET]: chain(CoinType.ZKS),
  [EvmChainId.BASE_MAINNET]: chain(CoinType.BASE),
  [EvmChainId.ARBITRUM_MAINNET]: chain(CoinType.ARETH),
  [EvmChainId.AVALANCHE_MAINNET]: chain(CoinType.AVAXC),
  [EvmChainId.LINEA_MAINNET]: chain(CoinType.LINEA),
  [EvmChainId.ARBITRUM_SEPOLIA]: chain(CoinType.ARETH_SEPOLIA),
};

/**
 * Keys come out of Object.entries as text, so "137" is turned back into 137. A coin type must
 * stand for one chain only, otherwise the highest ID would win.
 */
export const EVM_COINTYPE_TO_CHAINID_MAP: Readonly<Record<CoinType, number>> = Object.fromEntries(
  Object.entries(EVM_CHAIN_MAP).map(([chainId, { coinType }]) => [coinType, Number(chainId)]),
);

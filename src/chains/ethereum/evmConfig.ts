import { getCustomEvmCoinTypeByChainId, getMainCoin, isAddressSameAsEth, isEvm } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { EVM_COINTYPE_TO_CHAINID_MAP } from '@/coins/evmChains.table';
import { getCustomEvmService } from '@/services/coins/customEvmService';
import { type EvmConfig, mapEvmConfig } from '@/services/coins/evmNetworks';
import type { CustomEvm } from '@/state/customEvm';

/** Chain ID and node of an EVM main coin; undefined for other chains and for deleted custom networks. */
export const getEvmConfig = (coinType: CoinType): EvmConfig | undefined =>
  isEvm(coinType) ? mapEvmConfig(coinType, getCustomEvmService().getCustomEvm(coinType)) : undefined;

/**
 * Custom networks that have become official ones since. Those whose official keys have another path stay: their coins lie at
 * the addresses of Ethereum's.
 */
export function findCustomEvmChainIdsForRequiredMigration(
  customEvmMap: Readonly<Record<CoinType, CustomEvm>>,
  coinTypes: readonly CoinType[],
): number[] {
  return [...new Set(coinTypes.map(getMainCoin))]
    .filter(isAddressSameAsEth)
    .map(mainCoin => EVM_COINTYPE_TO_CHAINID_MAP[mainCoin])
    .filter(chainId => chainId !== undefined && getCustomEvmCoinTypeByChainId(chainId) in customEvmMap)
    .filter(chainId => chainId !== undefined);
}

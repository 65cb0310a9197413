/** The official EVM chains. */
import { isTestnet } from './coinConfig';
import { isCustomEvm, isToken, parseCustomEvmChainId } from './coinType';
import type { CoinType } from './coinType.table';
import { EVM_CHAIN_MAP, EVM_COINTYPE_TO_CHAINID_MAP, EvmChainId } from './evmChains.table';

/** Accepts decimal numbers, and hexadecimal ones with "0x". NaN if it isn't a number. */
export function parseChainId(value: number | string): number {
  if (typeof value === 'number') return value;
  return /^(0x[\da-fA-F]+|\d+)$/.test(value) ? Number(value) : Number.NaN;
}

export const getEvmNetworkNameFromChainId = (chainId: number): string | undefined =>
  EVM_CHAIN_MAP[chainId]?.name;

export const getOfficialSupportedChainIds = (): number[] =>
  Object.values(EvmChainId).filter(value => typeof value === 'number');

export function getEvmMainCoinTypes(includeTestnets = false): CoinType[] {
  return Object.values(EVM_CHAIN_MAP)
    .map(({ coinType }) => coinType)
    .filter(coinType => includeTestnets || !isTestnet(coinType));
}

/** For official and user-added chains. Undefined for tokens and other kinds of chains. */
export function getChainIdByCoinType(mainCoinType: CoinType): number | undefined {
  if (isCustomEvm(mainCoinType) && !isToken(mainCoinType)) return parseCustomEvmChainId(mainCoinType);
  return EVM_COINTYPE_TO_CHAINID_MAP[mainCoinType];
}

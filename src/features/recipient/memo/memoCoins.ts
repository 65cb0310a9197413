import { findChain } from '@/chains/chains';
import { getMainCoin, isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { useCoinConfigMap } from '@/services/coins/useCoinConfigMap';

/** Whether transfers can have a memo or tag. For tokens, their chain decides. */
export function useIsNeedMemoOrTag(coinType: CoinType): boolean {
  const chain = findChain(coinType);
  return !!(chain?.isMemo ?? chain?.isTag);
}

export const useIsNumericMemoOrTagOnly = (coinType: CoinType): boolean =>
  !isToken(coinType) && !!findChain(coinType)?.isTag;

/** The name of the coin's chain. */
export const useMainCoinName = (coinType: CoinType): string =>
  useCoinConfigMap()[getMainCoin(coinType)]?.name ?? '';

import { findChain } from '@/chains/chains';
import { getMainCoin, isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { useCoinConfigMap } from '@/services/coins/useCoinConfigMap';

/** Whether transfers carry a memo or tag. A chain's tokens count too. */
export function useIsNeedMemoOrTag(coinType: CoinType): boolean {
  const chain = findChain(coinType);
  return !!(chain?.isMemo ?? chain?.isTag);
}

export const useIsNumericMemoOrTagOnly = (coinType: CoinType): boolean =>
  !isToken(coinType) && !!findChain(coinType)?.isTag;

/** How the chain of a coin is called. */
export const useMainCoinName = (coinType: CoinType): string =>
  useCoinConfigMap()[getMainCoin(coinType)]?.name ?? '';

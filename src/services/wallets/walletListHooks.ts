import { useMemo } from 'react';
import { getMainCoin, isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { useCoinConfigMap } from '@/services/coins/useCoinConfigMap';
import { selectCurrentCardType } from '@/state/currentCard';
import { readerOf } from '@/state/hooks';
import type { WalletEntity } from './walletEntity';

/** The model of the current card. */
export const useCardType = readerOf(selectCurrentCardType);

/** Keeps the wallets that are shown on the home. */
export const useEnabledWallets = (wallets: WalletEntity[] | undefined): WalletEntity[] | undefined =>
  useMemo(() => wallets?.filter(({ enabled }) => enabled), [wallets]);

/** The network's name, to show beside a token. Undefined for a network's own coin. */
export function useChainLabel(coinType: CoinType): string | undefined {
  const coinMap = useCoinConfigMap();
  return isToken(coinType) ? coinMap[getMainCoin(coinType)]?.uiChainLabel : undefined;
}

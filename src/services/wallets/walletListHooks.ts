import { useMemo } from 'react';
import { getMainCoin, isBtcCoin, isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getCoinName, getSymbol } from '@/services/coins/coinLookup';
import { useCoinConfigMap } from '@/services/coins/useCoinConfigMap';
import type { WalletEntity } from './walletEntity';

/** Keeps the wallets that are shown on the home. */
export const useEnabledWallets = (wallets: WalletEntity[] | undefined): WalletEntity[] | undefined =>
  useMemo(() => wallets?.filter(({ enabled }) => enabled), [wallets]);

/**
 * The network's name, to show beside a coin that stands on several: tokens, and coins such as ETH. Undefined if the shown name
 * already says it.
 */
export function useChainLabel(coinType: CoinType, shownName?: string): string | undefined {
  const coinMap = useCoinConfigMap();
  const chain = coinMap[getMainCoin(coinType)];
  if (!chain || chain.uiChainLabel === shownName) return undefined;
  const isOnOthers = () =>
    !isBtcCoin(coinType) &&
    Object.values(coinMap).some(other => other !== chain && other.symbol === chain.symbol);
  return isToken(coinType) || isOnOthers() ? chain.uiChainLabel : undefined;
}

/**
 * For a sentence: "USDC (Base)" or "Bitcoin Taproot" if there are others with this symbol, which the person may well have.
 * The symbol must be given for tokens that aren't official.
 */
export function useSymbolWithChain(coinType: CoinType, symbol = getSymbol(coinType)): string {
  const chain = useChainLabel(coinType);
  if (isBtcCoin(coinType)) return getCoinName(coinType) ?? symbol;
  return chain ? `${symbol} (${chain})` : symbol;
}

/*
 * Joins the networks of the backend's token search with the custom EVM networks and keeps those
 * whose tokens the current wallet's flow type can hold.
 */
import { useMemo } from 'react';
import { getCoinTypeFromTokenInfoNetwork } from '@/coins/backendSymbols';
import { TokenInfoNetwork } from '@/coins/backendSymbols.table';
import { getTokenType } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { useCustomEvmCoinTypes } from '@/services/coins/customEvmService';
import { canHold } from '@/services/wallets/canHold';
import { useQDFlowType } from '@/state/currentCard';
import { QDFlowType } from '@/utils/cardId';

/** The networks with a token search that the current wallet supports. */
export function useSupportedAddCustomTokenNetworks(): CoinType[] {
  // An unknown flow type is treated as QDUFlow.
  const flowType = useQDFlowType() ?? QDFlowType.QDUFlow;
  const customEvms = useCustomEvmCoinTypes();
  return useMemo(() => {
    const official = Object.values(TokenInfoNetwork).map(getCoinTypeFromTokenInfoNetwork);
    // The set drops duplicates and keeps the order, so official networks precede custom ones. The
    // check asks about a token on the network, not its native coin.
    return [...new Set([...official, ...customEvms])].filter(coinType =>
      canHold(getTokenType(coinType, ''), flowType),
    );
  }, [flowType, customEvms]);
}

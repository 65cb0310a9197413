/*
 * Works out which chains the current card can offer to dApps, as coin types and as chain ids. The
 * card's flow picks the base list, which is narrowed to what that flow can hold. Flows other than
 * QDMFlow also get the user's custom networks and, if the configuration enables it, Arbitrum
 * Sepolia.
 */
import { useMemo } from 'react';
import { CoinType } from '@/coins/coinType.table';
import { getChainIdByCoinType } from '@/coins/evmChains';
import { WalletConnectSupportedCoinTypes } from '@/coins/featureCoins';
import { Config } from '@/platform/config/config';
import { useCustomEvmCoinTypes } from '@/services/coins/customEvmService';
import { canHold } from '@/services/wallets/canHold';
import { useQDFlowType } from '@/state/currentCard';
import { QDFlowType } from '@/utils/cardId';

export const useIsMCard = (): boolean => useQDFlowType() === QDFlowType.QDMFlow;

/** The chains of the current wallet that dApps can use. */
export function useWalletConnectSupportedChains() {
  const flow = useQDFlowType();
  const ownNetworks = useCustomEvmCoinTypes();
  // Throws while rendering, so a screen that uses this hook needs a current card with a known
  // flow.
  if (!flow) throw new Error(`useWalletConnectSupportedChains not support qdflow=${flow}`);
  return useMemo(() => {
    const current = (coinTypes: readonly CoinType[]) => coinTypes.filter(coinType => canHold(coinType, flow));
    const supportedCoinTypes =
      flow === QDFlowType.QDMFlow
        ? current(WalletConnectSupportedCoinTypes.M)
        : [
            ...current(WalletConnectSupportedCoinTypes.Uvo),
            ...ownNetworks,
            ...(Config.isArbitrumSepoliaEnabled() ? [CoinType.ARETH_SEPOLIA] : []),
          ];
    // Coins without a chain id are skipped in the second list, so the two can't be matched by
    // index.
    return {
      supportedCoinTypes,
      supportedChainIds: supportedCoinTypes.flatMap(coinType => getChainIdByCoinType(coinType) ?? []),
    };
  }, [flow, ownNetworks]);
}

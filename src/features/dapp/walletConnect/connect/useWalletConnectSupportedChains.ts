import { useMemo } from 'react';
import { CoinType } from '@/coins/coinType.table';
import { isDeprecatedCoin } from '@/coins/deprecation';
import { getChainIdByCoinType } from '@/coins/evmChains';
import { WalletConnectSupportedCoinTypes } from '@/coins/featureCoins';
import { Config } from '@/platform/config/config';
import { useCustomEvmCoinTypes } from '@/services/coins/customEvmService';
import { useQDFlowType } from '@/state/currentCard';
import { QDFlowType } from '@/utils/cardId';

export const useIsMCard = (): boolean => useQDFlowType() === QDFlowType.QDMFlow;

const current = (coinTypes: readonly CoinType[]) => coinTypes.filter(coinType => !isDeprecatedCoin(coinType));

/** The chains of the current wallet that dApps can use. */
export function useWalletConnectSupportedChains() {
  const flow = useQDFlowType();
  const ownNetworks = useCustomEvmCoinTypes();
  if (!flow) throw new Error(`useWalletConnectSupportedChains not support qdflow=${flow}`);
  return useMemo(() => {
    const supportedCoinTypes =
      flow === QDFlowType.QDMFlow
        ? current(WalletConnectSupportedCoinTypes.M)
        : [
            ...current(WalletConnectSupportedCoinTypes.Uvo),
            ...ownNetworks,
            ...(Config.isArbitrumSepoliaEnabled() ? [CoinType.ARETH_SEPOLIA] : []),
          ];
    return {
      supportedCoinTypes,
      supportedChainIds: supportedCoinTypes.flatMap(coinType => getChainIdByCoinType(coinType) ?? []),
    };
  }, [flow, ownNetworks]);
}

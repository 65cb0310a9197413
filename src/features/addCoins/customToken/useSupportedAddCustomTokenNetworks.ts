import { useMemo } from 'react';
import { hasWallet } from '@/chains/walletFactory';
import { getCoinTypeFromTokenInfoNetwork } from '@/coins/backendSymbols';
import { TokenInfoNetwork } from '@/coins/backendSymbols.table';
import type { CoinType } from '@/coins/coinType.table';
import { isDeprecatedCoin } from '@/coins/deprecation';
import { useCustomEvmCoinTypes } from '@/services/coins/customEvmService';
import { useQDFlowType } from '@/state/currentCard';
import { QDFlowType } from '@/utils/cardId';

/** The networks with a token search that the current wallet supports. */
export function useSupportedAddCustomTokenNetworks(): CoinType[] {
  const flowType = useQDFlowType() ?? QDFlowType.QDUFlow;
  const customEvms = useCustomEvmCoinTypes();
  return useMemo(() => {
    const official = Object.values(TokenInfoNetwork).map(getCoinTypeFromTokenInfoNetwork);
    return [...new Set([...official, ...customEvms])].filter(
      coinType => hasWallet(coinType, flowType) && !isDeprecatedCoin(coinType),
    );
  }, [flowType, customEvms]);
}

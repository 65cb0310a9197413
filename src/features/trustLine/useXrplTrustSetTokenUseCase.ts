import { useState } from 'react';
import { type XrplRawData, XrplRawDataMapper } from '@/chains/ripple/xrplRawData';
import { isXrpToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { useLoadBalances } from '@/services/refresh/loadBalances';
import { useFromBackgroundToForegroundEffect } from '@/ui/hooks/appState';

/**
 * Adds or removes the trust line for a token on the XRP Ledger. Its state is stored with the balance, which
 * is refreshed when the app returns to the foreground, because another device may have changed it.
 */
export function useXrplTrustSetTokenUseCase(coinType: CoinType, addresses: readonly string[]) {
  const { loadBalances, loading: isLoading } = useLoadBalances();
  const [trustSetRawData, setTrustSetRawData] = useState<XrplRawData>();

  useFromBackgroundToForegroundEffect(() => {
    if (isXrpToken(coinType) && addresses.length && !isLoading)
      void loadBalances([{ coinType, addresses: [...addresses] }]);
  });

  const setTrustSet = (address: string | undefined, enable: boolean, index: number): void => {
    if (!address) throw new Error('useXrplTrustSetTokenUseCase.setTrustSet >>> address is missing');
    setTrustSetRawData(XrplRawDataMapper.mapTokenTrustSetRawData(coinType, address, enable, index));
  };

  const onFlowEnd = () => setTrustSetRawData(undefined);

  return { isLoading, trustSetRawData, setTrustSet, onFlowEnd };
}

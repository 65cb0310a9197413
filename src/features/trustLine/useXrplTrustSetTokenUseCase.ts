import { useRef, useState } from 'react';
import { type XrplRawData, XrplRawDataMapper } from '@/chains/ripple/xrplRawData';
import { isXrpToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { useLoadBalances } from '@/services/refresh/loadBalances';
import { useFromBackgroundToForegroundEffect } from '@/ui/hooks/appState';

/**
 * Lets an address hold a token of the XRP Ledger, or no longer. Whether it does is stored with its balance, which is asked
 * for whenever the application comes into sight: another device may have changed it.
 */
export function useXrplTrustSetTokenUseCase(coinType: CoinType, addresses: readonly string[]) {
  const { loadBalances, loading: isLoading } = useLoadBalances();
  const [trustSetRawData, setTrustSetRawData] = useState<XrplRawData>();
  const pendingAddress = useRef<string>(undefined);

  useFromBackgroundToForegroundEffect(() => {
    if (isXrpToken(coinType) && addresses.length && !isLoading)
      void loadBalances([{ coinType, addresses: [...addresses] }]);
  });

  const setTrustSet = (address: string | undefined, enable: boolean, index: number): void => {
    if (!address) throw new Error('useXrplTrustSetTokenUseCase.setTrustSet >>> address is missing');
    pendingAddress.current = address;
    setTrustSetRawData(XrplRawDataMapper.mapTokenTrustSetRawData(coinType, address, enable, index));
  };

  const onFlowEnd = (succeeded: boolean): void => {
    const address = pendingAddress.current;
    pendingAddress.current = undefined;
    setTrustSetRawData(undefined);
    if (succeeded && address) void loadBalances([{ coinType, addresses: [address] }]);
  };

  return { isLoading, trustSetRawData, setTrustSet, onFlowEnd };
}

import { XrplRawDataMapper } from '@/chains/ripple/xrplRawData';
import { isXrpToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import type { ServiceType } from '@/features/sign/txTrackingData';
import { useSignAndSend } from '@/features/sign/useSignAndSend';
import { useLoadBalances } from '@/services/refresh/loadBalances';
import { useFromBackgroundToForegroundEffect } from '@/ui/hooks/appState';
import {
  useXrplCheckSenderActivationBalanceUseCase,
  XrplActivationBalanceRequiredAlertContainer,
} from './activationBalance';

/**
 * Adds or removes the trust line for a token on the XRP Ledger. Its state is stored with the balance, which
 * is refreshed when the app returns to the foreground, because another device may have changed it. `element` must be rendered on the page.
 */
export function useXrplTrustSetTokenUseCase(
  coinType: CoinType,
  addresses: readonly string[],
  serviceType: ServiceType,
) {
  const activation = useXrplCheckSenderActivationBalanceUseCase(coinType);
  const { loadBalances, loading: isLoading } = useLoadBalances();
  const { signAndSend, element } = useSignAndSend({
    coinType,
    defaultTrackingData: { serviceType },
    shouldCheckBalance: false,
    canModifyTxFee: false,
  });

  useFromBackgroundToForegroundEffect(() => {
    if (isXrpToken(coinType) && addresses.length && !isLoading)
      void loadBalances([{ coinType, addresses: [...addresses] }]);
  });

  const setTrustSet = async (address: string | undefined, enable: boolean, index: number): Promise<void> => {
    if (!address) throw new Error('useXrplTrustSetTokenUseCase.setTrustSet >>> address is missing');
    if (enable && !(await activation.verifyActivationBalance(address))) return;
    await signAndSend(XrplRawDataMapper.mapTokenTrustSetRawData(coinType, address, enable, index));
  };

  return {
    isLoading,
    setTrustSet,
    element: (
      <>
        <XrplActivationBalanceRequiredAlertContainer
          alertControllerRef={activation.alertControllerRef}
          message={activation.alertMessage}
        />
        {element}
      </>
    ),
  };
}

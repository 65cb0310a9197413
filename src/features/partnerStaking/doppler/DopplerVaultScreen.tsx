import { getMainCoin } from '@/coins/coinType';
import DappWebView from '@/features/dapp/browser/view/DappWebView';
import { useRouteParams } from '@/features/navigation/hooks';
import { ServiceType } from '@/features/sign/txTrackingData';
import { getDopplerApiClient, getDopplerCoinConfig } from '@/services/doppler/dopplerClient';
import { noteSigned } from './dopplerPositions';

/** The partner's page of one vault: it asks for deposits and withdrawals, and the person signs them here. */
export function DopplerVaultScreen() {
  const { coinType, defaultAddress, tab } = useRouteParams('DOPPLER');
  const { vaultSlug, validatorAddress, apiChain } = getDopplerCoinConfig(coinType);
  return (
    <DappWebView
      url={getDopplerApiClient().getStakingWebViewUrl(vaultSlug, validatorAddress, apiChain, tab)}
      defaultCoinType={getMainCoin(coinType)}
      defaultAddress={defaultAddress}
      defaultTrackingData={{ serviceType: ServiceType.Doppler }}
      onSignResponseSent={response => noteSigned(coinType, response)}
    />
  );
}

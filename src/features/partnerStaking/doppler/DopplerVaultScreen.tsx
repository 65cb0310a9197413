import type { RawData } from '@/chains/wallet/rawData';
import { getMainCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { includes } from '@/coins/lists';
import DappWebView from '@/features/dapp/browser/view/DappWebView';
import { useRouteParams } from '@/features/navigation/hooks';
import type { RequestNotes } from '@/features/requests/useForeignRequests';
import { RequestFigures } from '@/features/sign/confirmation/RequestFigures';
import { ServiceType } from '@/features/sign/txTrackingData';
import { getSymbol } from '@/services/coins/coinLookup';
import { getDopplerApiClient, getDopplerCoinConfig } from '@/services/doppler/dopplerClient';
import { ProviderName } from '@/services/staking/providers';
import { detailItem } from '@/ui/detail/detailItem';
import { toShownAmount } from '@/ui/numbers/shownAmount';
import { useAnswer } from '@/utils/hooks/useTask';
import { createDopplerPayloadExtractor } from './dopplerPayloadExtractor';
import { noteSigned } from './dopplerPositions';

/** For withdrawals, the amount is in a memo or in the call. The payment itself is only a minimal amount. */
function describeWithdrawal(
  coinType: CoinType,
  vaults: readonly string[],
  rawData: RawData,
): RequestNotes | undefined {
  if (!includes(vaults, rawData.toAddress)) return undefined;
  const request = { signedResult: '', signContext: { rawData } };
  const { unstakeAmount } = createDopplerPayloadExtractor(coinType, request);
  if (!unstakeAmount) return undefined;
  const withdrawal = detailItem(
    'sk_doppler_subtitle_unstaked',
    `${toShownAmount(unstakeAmount)} ${getSymbol(coinType)}`,
  );
  return {
    topContentElement: (
      <RequestFigures items={[withdrawal, detailItem('sk_title_serviceProvider', ProviderName.Doppler)]} />
    ),
    sentHint: `${withdrawal.title} ${withdrawal.content}`,
  };
}

/** Where the partner takes deposits. For some accounts, it names another address than the usual one. */
function useVaultAddresses(coinType: CoinType, owner: string): readonly string[] {
  const { apiToken, apiChain, validatorAddress } = getDopplerCoinConfig(coinType);
  const { data } = useAnswer(
    () => getDopplerApiClient().getUserStakingInfo(apiToken, apiChain, owner),
    [apiToken, apiChain, owner],
  );
  return data?.depositAddress ? [validatorAddress, data.depositAddress] : [validatorAddress];
}

/** The partner's web page for one vault. It requests deposits and withdrawals, which the user signs here. */
export function DopplerVaultScreen() {
  const { coinType, defaultAddress, tab } = useRouteParams('DOPPLER');
  const { vaultSlug, validatorAddress, apiChain } = getDopplerCoinConfig(coinType);
  const vaults = useVaultAddresses(coinType, defaultAddress.address);
  return (
    <DappWebView
      url={getDopplerApiClient().getStakingWebViewUrl(vaultSlug, validatorAddress, apiChain, tab)}
      defaultCoinType={getMainCoin(coinType)}
      defaultAddress={defaultAddress}
      defaultTrackingData={{ serviceType: ServiceType.Doppler }}
      onSignResponseSent={response => noteSigned(coinType, response, vaults)}
      describeRequest={rawData => describeWithdrawal(coinType, vaults, rawData)}
    />
  );
}

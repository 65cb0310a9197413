/*
 * Lets the user pick a Bitcoin and an Ethereum address in the shared container, then leads on to
 * the amount form. Confirming first runs a country check over the addresses of all wallets from
 * the hook, not just the two picked. A refusal opens a dialog, and a clear answer passes both
 * address entities on as route parameters. The root loading view follows the check while it runs.
 */
import { CoinType } from '@/coins/coinType.table';
import { useGoBack } from '@/features/navigation/hooks';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { checkRestricted } from '@/services/lombard/btcStakingRestriction';
import { ProviderName } from '@/services/staking/providers';
import { useCurrentWalletsByFilter } from '@/services/wallets/walletHooks';
import { useFeatureRestrictedCountries } from '@/state/remoteConfig';
import { useRouteShownEffect } from '@/state/route';
import { useAsk } from '@/ui/alert/useAsk';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useRootLoadingDisplayingEffect } from '@/ui/loading/useRootLoadingView';
import { useTask } from '@/utils/hooks/useTask';
import { RouteName } from '@/utils/routeName.table';
import { StakingSelectAddressContainer } from '../shared/StakingSelectAddressContainer';
import { usePartnerNavigation } from '../usePartnerNavigation';
import { trackAddStakeSelectAddressViewedEvent } from './addStakeTracking';

/** Selects the address that pays the Bitcoin, and the one that receives the LBTC. */
export function BtcStakingSelectAddressScreen() {
  const { t } = useTranslation();
  const goBack = useGoBack();
  const navigation = usePartnerNavigation();
  const wallets = useCurrentWalletsByFilter({ isMainCoin: true, includeAllAddresses: true });
  const { btcStaking } = useFeatureRestrictedCountries();
  const { ask, question } = useAsk();
  // The list is built when the task runs, so it reflects the wallets of that render. Each wallet
  // is reduced to its coin type and plain address strings.
  const { fetch: isRestricted, loading } = useTask(async () => {
    try {
      const checked = wallets.map(({ coinType, addresses }) => ({
        coinType,
        addresses: addresses.map(({ address }) => address),
      }));
      return await checkRestricted(checked, btcStaking);
    } catch (error) {
      SentryWrapper.reportError(error, { domain: SentryDomain.BtcStake, caller: 'checkRestricted' });
      // A check that fails is reported and answered with false, which the confirm handler treats
      // like an unrestricted user.
      return false;
    }
  });
  useRootLoadingDisplayingEffect(loading);
  useRouteShownEffect(RouteName.STAKING_SELECT_ADDRESS, trackAddStakeSelectAddressViewedEvent);
  return (
    <>
      <StakingSelectAddressContainer
        coinType={CoinType.BTC86}
        certCoinType={CoinType.ETH}
        title={t('sk_title_btcStaking')}
        description={t('sk_btc_des_selectAddress')}
        termsOfUse={{ kind: 'markdown', markdownText: t('sk_btc_terms') }}
        onPressBack={goBack}
        onPressConfirm={async (btcAddressEntity, ethAddressEntity) => {
          const refused = await isRestricted();
          if (refused) return void ask({ message: t('sk_desc_btcStakingRestricted') });
          // Undefined is neither yes nor no, so the screen stays as it is. Testing only for a
          // truthy refusal would navigate in that case too.
          if (refused === undefined || !ethAddressEntity) return;
          navigation.navigate('ADD_STAKING_ENTER_AMOUNT', {
            product: ProviderName.Lombard,
            btcAddressEntity,
            ethAddressEntity,
          });
        }}
      />
      {question}
    </>
  );
}

import { lazy, Suspense } from 'react';
import { AccountManagementModalContainer } from '@/features/accounts/AccountManagementModalContainer';
import { DeviceChangedAlertContainer } from '@/features/accounts/repair/DeviceChangedAlertContainer';
import { useIsRouteActive } from '@/features/navigation/hooks';
import { PushNotifications } from '@/features/notifications/push/PushNotifications';
import { withSimulators } from '@/platform/simulators';
import { RouteName } from '@/utils/routeName.table';
import { AndroidApkUpdateAlert } from '../notices/AndroidApkUpdateAlert';
import { PrivacyPolicyConsentModalContainer } from '../notices/PrivacyPolicyConsentModalContainer';
import { ReleaseNoteModalContainer } from '../notices/ReleaseNoteModalContainer';
import { AssetChangeCalculationHelpModalContainer } from './AssetChangeCalculationHelpModalContainer';
import { AssetChartHintOverlayContainer } from './AssetChartHintOverlayContainer';
import { BankRampTerms } from './BankRampTerms';
import { BtcFeeDustInfoModalContainer } from './BtcFeeDustInfoModalContainer';
import { CommonMessageAlert } from './CommonMessageAlert';
import { UpdateCardBalancesModalContainer } from './cardBalances/UpdateCardBalancesModalContainer';
import { AllowAddCustomModalContainer } from './customNetwork/AllowAddCustomModalContainer';
import { FlagAlerts } from './FlagAlerts';
import { HighRiskAlert } from './HighRiskAlert';
import { RealmDbMigrationFailedAlert } from './RealmDbMigrationFailedAlert';
import { SelectFiatCurrencyModal } from './SelectFiatCurrencyModal';
import { useCommonLoadingEffect } from './useCommonLoadingEffect';

const SimulatedDapp = lazy(async () => ({
  default: (await import('@/app/gallery/SimulatedDapp')).SimulatedDapp,
}));

/** What floats above every screen. Each reads from the store whether it shows. */
export function AppAlerts() {
  const isWalletPage = useIsRouteActive(RouteName.WALLET);
  useCommonLoadingEffect();
  return (
    <>
      <FlagAlerts />
      <AccountManagementModalContainer />
      <SelectFiatCurrencyModal />
      <AssetChangeCalculationHelpModalContainer />
      <BtcFeeDustInfoModalContainer />
      <BankRampTerms />
      <AllowAddCustomModalContainer />
      <UpdateCardBalancesModalContainer />
      <HighRiskAlert />
      <RealmDbMigrationFailedAlert />
      {isWalletPage && (
        // They look at their queue whenever the person arrives here, so they come and go with the page.
        <>
          <AssetChartHintOverlayContainer />
          <DeviceChangedAlertContainer />
          <AndroidApkUpdateAlert />
          <PrivacyPolicyConsentModalContainer />
          <ReleaseNoteModalContainer />
        </>
      )}
      <PushNotifications />
      <CommonMessageAlert />
      {withSimulators && (
        <Suspense>
          <SimulatedDapp />
        </Suspense>
      )}
    </>
  );
}

/*
 * Mounts the application's global alerts as siblings in three groups, each alert inside its own
 * error boundary. The first and last groups are always mounted, while the middle one follows the
 * wallet page. No props are passed down: an alert finds out for itself when to appear. The
 * simulated dapp comes last, and only if its import holds a component.
 */
import { type ComponentType, Suspense } from 'react';
import { AccountManagementModalContainer } from '@/features/accounts/AccountManagementModalContainer';
import { DeviceChangedAlertContainer } from '@/features/accounts/repair/DeviceChangedAlertContainer';
import { RecoverCoinsTokensContainer } from '@/features/coinRecovery/RecoverCoinsTokensContainer';
import { useIsRouteActive } from '@/features/navigation/hooks';
import { PushNotifications } from '@/features/notifications/push/PushNotifications';
import { ErrorBoundary } from '@/ui/errors/ErrorBoundary';
import { RouteName } from '@/utils/routeName.table';
import { AndroidApkUpdateAlert } from '../notices/AndroidApkUpdateAlert';
import { CampaignBannerContainer } from '../notices/CampaignBannerContainer';
import { HomeArrival } from '../notices/homeArrival';
import { PrivacyPolicyConsentModalContainer } from '../notices/PrivacyPolicyConsentModalContainer';
import { ReleaseNoteModalContainer } from '../notices/ReleaseNoteModalContainer';
import { AssetChangeCalculationHelpModalContainer } from './AssetChangeCalculationHelpModalContainer';
import { AssetChartHintOverlayContainer } from './AssetChartHintOverlayContainer';
import { BankRampTerms } from './BankRampTerms';
import { CommonMessageAlert } from './CommonMessageAlert';
import { UpdateCardBalancesModalContainer } from './cardBalances/UpdateCardBalancesModalContainer';
import { AllowAddCustomModalContainer } from './customNetwork/AllowAddCustomModalContainer';
import { FlagAlerts } from './FlagAlerts';
import { HighRiskAlert } from './HighRiskAlert';
import { RealmDbMigrationFailedAlert } from './RealmDbMigrationFailedAlert';
import { SelectFiatCurrencyModal } from './SelectFiatCurrencyModal';
import { SimulatedDapp } from './simulatedDapp';
import { useCommonLoadingEffect } from './useCommonLoadingEffect';

/**
 * Each property name serves as the React key and as the name of the error boundary, so renaming an
 * entry remounts it. Entries are rendered in the order written here.
 */
const ALERTS = {
  FlagAlerts,
  AccountManagementModalContainer,
  SelectFiatCurrencyModal,
  AssetChangeCalculationHelpModalContainer,
  BankRampTerms,
  AllowAddCustomModalContainer,
  RecoverCoinsTokensContainer,
  UpdateCardBalancesModalContainer,
  HighRiskAlert,
  RealmDbMigrationFailedAlert,
};

/** These check their queue when the wallet home opens, so they are mounted and unmounted with that page. */
const HOME_ALERTS = {
  HomeArrival,
  AssetChartHintOverlayContainer,
  DeviceChangedAlertContainer,
  AndroidApkUpdateAlert,
  PrivacyPolicyConsentModalContainer,
  CampaignBannerContainer,
  ReleaseNoteModalContainer,
};

/**
 * Kept apart from the first table so that these come after the home alerts in the tree. The
 * condition between them keeps its place among the children even when it is false, so opening or
 * leaving the wallet page doesn't remount this group.
 */
const LAST_ALERTS = { PushNotifications, CommonMessageAlert };

/** If an alert fails to render, the others still work. */
const draw = (alerts: Record<string, ComponentType>) =>
  Object.entries(alerts).map(([name, Alert]) => (
    <ErrorBoundary key={name} name={name}>
      <Alert />
    </ErrorBoundary>
  ));

/** The alerts and sheets above all screens. Each one reads from the store whether it is visible. */
export function AppAlerts() {
  // When this turns false, the home alerts lose their local state and their effects are cleaned
  // up. For example, a chart hint that is still waiting for its delay has its timer cleared, and
  // never appears over the next page.
  const isWalletPage = useIsRouteActive(RouteName.WALLET);
  useCommonLoadingEffect();
  return (
    <>
      {draw(ALERTS)}
      {isWalletPage && draw(HOME_ALERTS)}
      {draw(LAST_ALERTS)}
      {SimulatedDapp && (
        <Suspense>
          <SimulatedDapp />
        </Suspense>
      )}
    </>
  );
}

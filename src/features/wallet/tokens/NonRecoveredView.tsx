/*
 * Offers to set up a wallet, in one variant for hardware and one for software wallets.
 * `useNonRecoveredComponent` chooses by wallet mode, with software for any mode but hardware. It
 * returns a component, not an element, and the same one for the same mode, so React keeps it
 * mounted between renders. On a press, both variants track the event first and then navigate.
 */
import type { ComponentType } from 'react';
import { useNavigateToSetupSoftwareWallet } from '@/features/guest/useNavigateToSetupSoftwareWallet';
import { useRootNavigation } from '@/features/navigation/hooks';
import { trackActivateWalletEvent } from '@/services/tracking/enteredEvents';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { EmptyState } from '@/ui/list/EmptyState';
import { WalletMode } from '@/utils/cardId';
import { RouteName } from '@/utils/routeName.table';

function HardwareWalletNonRecoveredContainer() {
  const { t } = useTranslation();
  const navigation = useRootNavigation();
  return (
    <EmptyState
      icon="credit-card"
      title={t('wallet_title_nonRecoveredHardWallet')}
      description={t('wallet_con_des_nonRecovered')}
      buttonText={t('wallet_btn_recoverWallet')}
      testID="wallet_btn_activate"
      onPress={() => {
        // Names the same route as the navigation below; the two must be changed together.
        trackActivateWalletEvent(RouteName.WALLET, RouteName.WELCOME, WalletMode.Hardware);
        navigation.navigate(RouteName.WELCOME);
      }}
    />
  );
}

function SoftwareWalletNonRecoveredContainer() {
  const { t } = useTranslation();
  const setUp = useNavigateToSetupSoftwareWallet();
  return (
    <EmptyState
      icon="smartphone"
      title={t('wallet_title_nonRecoveredWallet')}
      description={t('wallet_con_des_nonRecovered')}
      buttonText={t('wallet_btn_recoverWallet')}
      testID="wallet_btn_activate"
      onPress={() => {
        // The route is named here for tracking only. `setUp` chooses the page itself, so this must
        // follow if its target changes.
        trackActivateWalletEvent(RouteName.WALLET, RouteName.SETUP_SOFTWARE_WALLET_MAIN, WalletMode.Software);
        setUp();
      }}
    />
  );
}

/** What users without a wallet see: the ways to set one up. */
export const useNonRecoveredComponent = (walletMode: WalletMode): ComponentType =>
  walletMode === WalletMode.Hardware
    ? HardwareWalletNonRecoveredContainer
    : SoftwareWalletNonRecoveredContainer;

/*
 * Connects the first setup page to the navigation and the store. When it opens, it looks for a
 * wallet left in the keychain; the result comes back through the store and adds a choice to the
 * page. Creating and restoring each record the chosen method before they open their own page,
 * while skipping records that and goes on to the wallet.
 */
import {
  useGoBack,
  useResetAndNavigateToWallet,
  useRootNavigation,
  useRouteParams,
} from '@/features/navigation/hooks';
import { OnboardMethod, setupActions, useHasKeptWallet } from '@/state/setup';
import { getStore } from '@/state/store';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { SetupSoftwareWalletHeader } from '@/ui/setupPage/SetupSoftwareWalletHeader';
import { useMountEffect } from '@/utils/hooks/lifecycle';
import { RouteName } from '@/utils/routeName.table';
import { findKeptWallet } from './findKeptWallet';
import { SetupSoftwareWalletMainView } from './SetupSoftwareWalletMainView';

/** The first page for setting up a software wallet: create, restore or skip. */
export function SetupSoftwareWalletMainContainer() {
  const navigation = useRootNavigation();
  const goBack = useGoBack();
  const goToWallet = useResetAndNavigateToWallet(navigation);
  // The route may have been opened without parameters. Then `{}` is used, the default applies, and
  // the skip button stays hidden. Only an explicit `false` shows it.
  const { hideGuestButton = true } = useRouteParams('SETUP_SOFTWARE_WALLET_MAIN') ?? {};
  const { t } = useTranslation();
  // May change from false to true while the page is open, when `findKeptWallet` dispatches its
  // result. The page then renders again with the additional card.
  const hasKeptWallet = useHasKeptWallet();
  const { dispatch } = getStore();
  // The keychain may not have been readable at the start.
  useMountEffect(() => void findKeptWallet());
  return (
    <BackgroundSafeAreaView>
      <SetupSoftwareWalletHeader titleKey="activateSoftwareWallet_title" goBack={goBack} />
      <SetupSoftwareWalletMainView
        hideSkipButton={hideGuestButton}
        openKeptWallet={hasKeptWallet ? () => navigation.navigate(RouteName.OPEN_KEPT_WALLET) : undefined}
        recoverMnemonic={() => {
          // Dispatched before navigating, so that the next page already finds the method in the
          // store.
          dispatch(setupActions.userSelectedOnboardMethod(OnboardMethod.RecoverWithMnemonic));
          navigation.navigate(RouteName.SETUP_SOFTWARE_WALLET_MNEMONIC_RESTORE);
        }}
        addNewAccount={() => {
          dispatch(setupActions.userSelectedOnboardMethod(OnboardMethod.AppGenerateSeed));
          navigation.navigate(RouteName.SETUP_SOFTWARE_WALLET_PASSWORD);
        }}
        visitMode={() => {
          dispatch(setupActions.userSkippedOnboarding());
          goToWallet();
        }}
        onPressTermOfUse={() => {
          // The address is a translated text, so it can differ by language.
          const url = t('activateSoftwareWallet_term_of_use_url');
          navigation.navigate(RouteName.WEB2_VIEW, { url, title: 'Quendalion' });
        }}
      />
    </BackgroundSafeAreaView>
  );
}

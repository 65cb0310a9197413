/*
 * Connects the welcome page to the setup of a wallet. Both options first record the current card
 * and the source of the setup in the store, and then navigate, so the next screen already finds
 * them there. The other two actions only open links.
 */
import { InteractionManager } from 'react-native';
import { getCardRepository } from '@/database/cards/cardRepository';
import { useOwnStatusBar, useRootNavigation } from '@/features/navigation/hooks';
import { useNavigateToSetupHardwareSelectCardType } from '@/features/navigation/useNavigateToSetupHardwareSelectCardType';
import { Config } from '@/platform/config/config';
import { followLink, openExternalUrl } from '@/platform/links';
import { currentCardActions } from '@/state/currentCard';
import { FeatureKey, useFeatureOn } from '@/state/remoteConfig';
import { OnboardingSource, setupActions } from '@/state/setup';
import { getStore } from '@/state/store';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { hardWalletTheme } from '@/ui/theme/theme';
import { RouteName } from '@/utils/routeName.table';
import { WelcomeView } from './WelcomeView';

/** Users without a wallet select its type here. The selection also sets the current card and the theme. */
export function WelcomeContainer() {
  const navigation = useRootNavigation();
  const setUpCard = useNavigateToSetupHardwareSelectCardType();
  const { t } = useTranslation();
  useOwnStatusBar(hardWalletTheme);

  // Must run before the navigation. An undefined cardId means that no card is current, as for a
  // hardware wallet whose type is yet to be selected.
  const begin = (cardId: string | undefined) => {
    const { dispatch } = getStore();
    dispatch(currentCardActions.cardSwitched(cardId));
    dispatch(setupActions.userSetupOnboardingSource(OnboardingSource.Onboarding));
  };

  return (
    <WelcomeView
      featuresOnAfterAppReview={useFeatureOn(FeatureKey.FeaturesOnAfterAppReview)}
      buyCards={() => {
        // Waits until running animations and touches are over before leaving the page.
        InteractionManager.runAfterInteractions(() => followLink(Config.getMakerWebsiteUrl()));
      }}
      activeColdWallet={() => {
        begin(undefined);
        setUpCard();
      }}
      activeHotWallet={() => {
        // The card is looked up before begin runs, so if that throws, neither the store nor the
        // screen changes.
        begin(getCardRepository().requireSoftwareCard().cardId);
        navigation.navigate(RouteName.SETUP_SOFTWARE_WALLET_MAIN, { hideGuestButton: false });
      }}
      onPrivacyPolicyClicked={() => {
        // The address is a translated text, so it can differ by language. If it can't be opened,
        // the user stays here and the error is logged.
        openExternalUrl(t('cmm_privacyPolicyUrl')).catch(error =>
          console.error('Failed to open privacy policy URL', error),
        );
      }}
    />
  );
}

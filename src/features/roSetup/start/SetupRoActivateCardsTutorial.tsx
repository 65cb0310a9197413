/*
 * Shows the NFC tutorial before the cards are activated. It opens the activation page without
 * parameters, which that route allows because its firmware report is set later.
 */
import { useGoBack, useRootNavigation } from '@/features/navigation/hooks';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { RouteName } from '@/utils/routeName.table';
import { ScanNfcTutorialView } from './ScanNfcTutorialView';

export function SetupRoActivateCardsTutorial() {
  const { t } = useTranslation();
  const navigation = useRootNavigation();
  return (
    <ScanNfcTutorialView
      buttonText={t('nfcTutorial_button_activityCard')}
      // Replaced, so that the back button doesn't return to this page.
      onPressStart={() => navigation.replace(RouteName.SETUP_RO_ACTIVATE_CARDS)}
      onPressBack={useGoBack()}
    />
  );
}

import { disconnectCard } from 'card/connection/cardConnection';
import { useGoBack, useRootNavigation, useRouteParams } from '@/features/navigation/hooks';
import { Alert, useAlertControllerRef } from '@/ui/alert/Alert';
import { useBackHandler } from '@/ui/hooks/useBackHandler';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useUnmountEffect } from '@/utils/hooks/lifecycle';
import { RouteName } from '@/utils/routeName.table';
import { SetupUvoCopyMnemonicFromCardTutorialView } from './SetupUvoCopyMnemonicFromCardTutorialView';

/** The card shows its phrase, for as long as this screen is there. */
export function SetupUvoCopyMnemonicFromCardTutorialContainer() {
  const { t } = useTranslation();
  const navigation = useRootNavigation();
  const goBack = useGoBack();
  const { mnemonicLength } = useRouteParams('SETUP_UVO_COPY_MNEMONIC_FROM_CARD_TUTORIAL');
  const alert = useAlertControllerRef();
  useUnmountEffect(() => void disconnectCard());

  const askToLeave = () => alert.current?.showAlert();
  useBackHandler(() => {
    const isShown = navigation.isFocused();
    if (isShown) askToLeave();
    return isShown;
  });

  return (
    <>
      <SetupUvoCopyMnemonicFromCardTutorialView
        mnemonicLength={mnemonicLength}
        onPressConfirm={() =>
          navigation.navigate(RouteName.SETUP_UVO_VERIFY_CHECKSUM_OF_MNEMONIC, { mnemonicLength })
        }
        onPressCancel={askToLeave}
      />
      <Alert
        alertControllerRef={alert}
        message={t('dialog_press_back_alert_str')}
        leftButtonText={t('cmm_cancel')}
        onLeftButtonClicked={() => alert.current?.dismissAlert()}
        rightButtonText={t('cmm_confirm')}
        onRightButtonClicked={() => {
          alert.current?.dismissAlert();
          goBack();
        }}
      />
    </>
  );
}

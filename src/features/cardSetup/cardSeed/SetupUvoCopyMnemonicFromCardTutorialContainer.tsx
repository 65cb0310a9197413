/*
 * Keeps the phone awake and the card connected while the user copies the phrase from the card's
 * display. Confirming opens the checksum page with the same word count. Any attempt to remove this
 * page is held back and kept in state until the user answers the alert.
 */
import { useIsFocused, usePreventRemove } from '@react-navigation/native';
import { disconnectIdleCard } from 'card/connection/cardConnection';
import { useState } from 'react';
import { useGoBack, useRootNavigation, useRouteParams } from '@/features/navigation/hooks';
import { useKeepAwake } from '@/platform/keepAwake/keepAwake';
import { Alert } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useUnmountEffect } from '@/utils/hooks/lifecycle';
import { RouteName } from '@/utils/routeName.table';
import { MINUTE } from '@/utils/time';
import { SetupUvoCopyMnemonicFromCardTutorialView } from './SetupUvoCopyMnemonicFromCardTutorialView';

/** The card shows its recovery phrase while this screen is open. */
export function SetupUvoCopyMnemonicFromCardTutorialContainer() {
  const { t } = useTranslation();
  const navigation = useRootNavigation();
  const { mnemonicLength } = useRouteParams('SETUP_UVO_COPY_MNEMONIC_FROM_CARD_TUTORIAL');
  // Holds the blocked navigation as a function, and the alert is visible while it is set. React
  // calls a function given to a setter, so storing one takes a second arrow around it.
  const [leave, setLeave] = useState<() => void>();
  useKeepAwake(30 * MINUTE);
  // Opening the checksum page on top doesn't unmount this one, so the connection lasts until this
  // page is removed.
  useUnmountEffect(() => void disconnectIdleCard());
  // Only while focused: when the set-up is completed, this page is removed from the stack.
  usePreventRemove(useIsFocused(), ({ data }) => setLeave(() => () => navigation.dispatch(data.action)));

  return (
    <>
      <SetupUvoCopyMnemonicFromCardTutorialView
        mnemonicLength={mnemonicLength}
        onPressConfirm={() =>
          navigation.navigate(RouteName.SETUP_UVO_VERIFY_CHECKSUM_OF_MNEMONIC, { mnemonicLength })
        }
        onPressCancel={useGoBack()}
      />
      <Alert
        isVisible={!!leave}
        message={t('dialog_press_back_alert_str')}
        leftButtonText={t('cmm_cancel')}
        onLeftButtonClicked={() => setLeave(undefined)}
        rightButtonText={t('cmm_confirm')}
        onRightButtonClicked={() => {
          // Clearing the state hides the alert. This render's own copy of the function is still
          // there to call next.
          setLeave(undefined);
          leave?.();
        }}
      />
    </>
  );
}

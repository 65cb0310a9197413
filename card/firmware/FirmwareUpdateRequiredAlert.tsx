/*
 * Asks the user to update a card's firmware and opens the update screen on confirmation. Either
 * button first reports to the parent through `onDismissed`, whose argument tells cancelling from
 * going on. The route parameters are built from the store and the card database only after the
 * user has confirmed.
 */
import { type NavigationProp, useNavigation } from '@react-navigation/native';
import type { RefObject } from 'react';
import { useStore } from 'react-redux';
import { getCardRepository } from '@/database/cards/cardRepository';
import type { RootState } from '@/state/store';
import { Alert, type AlertController } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { RouteName } from '@/utils/routeName.table';
import { afterAlert } from '../afterAlert';
import type { OpenedScreens } from '../openedScreens';
import { FirmwareUpdateRouteParamsService } from './firmwareUpdateRouteParams';

interface Props {
  /** Shows and hides the alert. Without it, `visible` is used. */
  alertControllerRef?: RefObject<AlertController | undefined>;
  visible?: boolean;
  /** The current card by default. */
  cardId?: string;
  /** The parent closes the alert here. */
  onDismissed: (isCanceled: boolean) => void;
}

/** Shown if a feature needs newer firmware on a card. Leads to the update. */
export function FirmwareUpdateRequiredAlert({ alertControllerRef, visible, cardId, onDismissed }: Props) {
  const { t } = useTranslation();
  const navigation = useNavigation<NavigationProp<OpenedScreens>>();
  // The store itself, not a selected value: the component doesn't render again when the state
  // changes, and `update` reads the state at the time it is needed.
  const store = useStore<RootState>();

  const update = () => {
    // False means that the user goes on to the update. The parent has to hide the alert in this
    // call, before the navigation is handed to `afterAlert`.
    onDismissed(false);
    afterAlert(() => {
      const { fromFirmwareUpdateRequiredAlert } = FirmwareUpdateRouteParamsService;
      // If `cardId` is undefined, the default of that parameter applies, and the current card is
      // looked up in the state passed here.
      const params = fromFirmwareUpdateRequiredAlert(store.getState(), getCardRepository(), cardId);
      navigation.navigate(RouteName.FIRMWARE_UPDATE, params);
    });
  };

  return (
    <Alert
      alertControllerRef={alertControllerRef}
      isVisible={visible}
      title={t('tv_warning_firmware_update_required')}
      message={t('dialog_msg_firmware_update_required')}
      leftButtonText={t('cmm_cancel')}
      onLeftButtonClicked={() => onDismissed(true)}
      rightButtonText={t('btn_next')}
      onRightButtonClicked={update}
    />
  );
}

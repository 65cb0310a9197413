/*
 * Offers the firmware update for a card whose main applet can't be used, and opens the update
 * screen on confirmation. How the card was connected and which card was asked for go into the
 * route parameters, as they decide whether the card's ID is known. Both buttons call `onDismissed`
 * without an argument, so the parent can't tell them apart.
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
import {
  type ChosenCard,
  type ConnectingMethod,
  FirmwareUpdateRouteParamsService,
} from './firmwareUpdateRouteParams';

interface Props {
  /**
   * The card that the failed action was for. Without it, the current card is taken, though over
   * NFC only if it is a Ro card.
   */
  setupUvoInfo?: ChosenCard | undefined;
  alertControllerRef: RefObject<AlertController | undefined>;
  /**
   * Over Bluetooth, the parameters also get the ID of the Bluetooth device; over NFC they never
   * do.
   */
  connectingMethod: ConnectingMethod;
  /** An interrupted update left the wallet in the backup area. */
  isWalletKept?: boolean;
  /** The parent closes the alert here. */
  onDismissed: () => void;
}

/** Offers a firmware update for a card that doesn't work without it. */
export function NoAppletErrorAlert({
  setupUvoInfo,
  alertControllerRef,
  connectingMethod,
  isWalletKept = false,
  onDismissed,
}: Props) {
  const { t } = useTranslation();
  const navigation = useNavigation<NavigationProp<OpenedScreens>>();
  const store = useStore<RootState>();

  const update = () => {
    onDismissed();
    afterAlert(() => {
      const { fromNoAppletErrorAlert } = FirmwareUpdateRouteParamsService;
      // `cardId` may be absent from the result: over NFC with `skipVerify` set and no `nfcCardId`,
      // any card may have been held to the phone. `isWalletKept` isn't passed on, as it only
      // selects the message.
      const params = fromNoAppletErrorAlert(
        store.getState(),
        getCardRepository(),
        connectingMethod,
        setupUvoInfo,
      );
      navigation.navigate(RouteName.FIRMWARE_UPDATE, params);
    });
  };

  return (
    <Alert
      alertControllerRef={alertControllerRef}
      title={t('tv_warning_firmware_update_required')}
      message={t(isWalletKept ? 'pls_update_firmware_kept' : 'pls_update_firmware')}
      leftButtonText={t('cmm_cancel')}
      onLeftButtonClicked={onDismissed}
      rightButtonText={t('btn_next')}
      onRightButtonClicked={update}
    />
  );
}

/*
 * Shows an alert for a failed card connection. A table holds the texts for reactions that need
 * nothing but an alert, and for two of them a function that opens the settings; the action itself
 * supplies what the table leaves out. The component keeps no state, so the alert stays visible as
 * long as the parent passes an action whose type is in the table.
 */
import { openAppSettings } from '@/platform/links';
import { Alert } from '@/ui/alert/Alert';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import {
  type CardConnectionErrorAction,
  CardConnectionErrorActionType as Type,
} from '../errors/connectionErrorMapper';
import { NfcManager } from '../nfc/nfcManager';

interface Content {
  titleKey?: TextKey;
  /** Absent if the error has its own message. */
  messageKey?: TextKey;
  /** Opens the system setting that fixes it. */
  openSettings?: () => void;
}

/** Alerts that only show a text. */
const contents: Partial<Record<Type, Content>> = {
  [Type.ShowBluetoothPoweredOffAlert]: { messageKey: 'ble_alertMessage_powerOff' },
  [Type.ShowBluetoothUnauthorizedAlert]: {
    messageKey: 'dialog_ble_unauthorized_body',
    openSettings: () => void openAppSettings(),
  },
  [Type.ShowNfcPoweredOffAlert]: {
    titleKey: 'nfc_title_off',
    messageKey: 'nfc_des_off',
    openSettings: () => NfcManager.getInstance().goToNfcSetting(),
  },
  [Type.ShowNfcMissingAlert]: { messageKey: 'tapCard_alertMessage_nfcUnsupported' },
  [Type.ShowConnectFailedPanel]: {
    titleKey: 'bleConnect_title_failed',
    messageKey: 'bleConnect_des_failed',
  },
  [Type.ShowMessageAlert]: {},
};

interface Props {
  /** How to react to the error. Nothing is shown for errors that have their own alert. */
  action: CardConnectionErrorAction | undefined;
  buttonTestId?: string | undefined;
  onDismissed: () => void;
  onTryAgain?: (() => void) | undefined;
}

export function ConnectionFailureAlert({ action, buttonTestId, onDismissed, onTryAgain }: Props) {
  const { t } = useTranslation();
  // An empty entry still counts as content: for `ShowMessageAlert`, the alert is visible and takes
  // both title and message from the action. Where the table has a text, it goes before that of the
  // action.
  const content = action && contents[action.type];
  const { titleKey = action?.titleKey, messageKey, openSettings } = content ?? {};
  const common = {
    isVisible: !!content,
    title: titleKey && t(titleKey),
    message: messageKey ? t(messageKey) : action?.message,
  };
  // Trying again goes before the settings: with `onTryAgain`, even Bluetooth that is off gets no
  // button to the settings.
  if (onTryAgain) {
    return (
      <Alert
        {...common}
        leftButtonText={t('cmm_cancel')}
        onLeftButtonClicked={onDismissed}
        rightButtonText={t('cmm_tryAgain')}
        onRightButtonClicked={onTryAgain}
      />
    );
  }
  if (!openSettings) {
    return (
      <Alert
        {...common}
        centerButtonText={t('cmm_gotIt')}
        centerButtonTestId={buttonTestId}
        onCenterButtonClicked={onDismissed}
      />
    );
  }
  return (
    <Alert
      {...common}
      leftButtonText={t('cmm_cancel')}
      onLeftButtonClicked={onDismissed}
      rightButtonText={t('cmm_goToSettings')}
      onRightButtonClicked={() => {
        // The parent hears of the dismissal before the user is taken to the settings.
        onDismissed();
        openSettings();
      }}
    />
  );
}

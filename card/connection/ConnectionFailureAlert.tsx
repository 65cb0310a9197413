import { openAppSettings } from '@/platform/links';
import { Alert } from '@/ui/alert/Alert';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import {
  type CardConnectionErrorAction,
  CardConnectionErrorActionType as Type,
} from '../errors/connectionErrorMapper';

interface Content {
  titleKey?: TextKey;
  /** Absent where the failure brings its own message. */
  messageKey?: TextKey;
  /** The person can mend it in the settings of the phone. */
  leadsToSettings?: boolean;
}

/** What is said where nothing but a text helps. */
const contents: Partial<Record<Type, Content>> = {
  [Type.ShowBluetoothPoweredOffAlert]: { messageKey: 'ble_alertMessage_powerOff' },
  [Type.ShowBluetoothUnauthorizedAlert]: {
    messageKey: 'dialog_ble_unauthorized_body',
    leadsToSettings: true,
  },
  [Type.ShowConnectFailedPanel]: {
    titleKey: 'bleConnect_title_failed',
    messageKey: 'bleConnect_des_failed',
  },
  [Type.ShowMessageAlert]: { titleKey: 'bleConnect_title_refused' },
};

interface Props {
  /** The reaction to the failure; nothing shows for those that have an alert of their own. */
  action: CardConnectionErrorAction | undefined;
  onDismissed: () => void;
}

export function ConnectionFailureAlert({ action, onDismissed }: Props) {
  const { t } = useTranslation();
  const content = action && contents[action.type];
  const { titleKey, messageKey, leadsToSettings } = content ?? {};
  const common = {
    isVisible: !!content,
    title: titleKey && t(titleKey),
    message: messageKey ? t(messageKey) : action?.message,
  };
  if (!leadsToSettings) {
    return <Alert {...common} centerButtonText={t('cmm_gotIt')} onCenterButtonClicked={onDismissed} />;
  }
  return (
    <Alert
      {...common}
      leftButtonText={t('cmm_cancel')}
      onLeftButtonClicked={onDismissed}
      rightButtonText={t('cmm_goToSettings')}
      onRightButtonClicked={() => {
        onDismissed();
        void openAppSettings();
      }}
    />
  );
}

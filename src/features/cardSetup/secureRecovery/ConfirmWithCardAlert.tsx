import { CardPicture } from 'card/connection/CardPicture';
import type { RefObject } from 'react';
import { View } from 'react-native';
import { Alert, type AlertController } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';

interface Props {
  alertControllerRef: RefObject<AlertController | undefined>;
  onDismissed: () => void;
}

export function ConfirmWithCardAlert({ alertControllerRef, onDismissed }: Props) {
  const { t } = useTranslation();
  return (
    <Alert
      alertControllerRef={alertControllerRef}
      title={t('check_seed_title')}
      message={t('check_seed_des')}
      centerComponent={
        <View style={{ alignItems: 'center' }}>
          <CardPicture width={86} height={136} showsButton />
        </View>
      }
      centerButtonText="OK"
      onCenterButtonClicked={onDismissed}
    />
  );
}

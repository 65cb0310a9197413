import { CardPicture } from 'card/connection/CardPicture';
import type { RefObject } from 'react';
import { View } from 'react-native';
import { Alert, type AlertController } from '@/ui/alert/Alert';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { space } from '@/ui/theme/scale';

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
        <View style={{ alignItems: 'center', gap: space.m }}>
          <CardPicture width={86} height={136} showsButton />
          {/* Quiet: the answer is given on the card. */}
          <ContainedButton
            style={{ alignSelf: 'stretch' }}
            color="secondary"
            onColor="onSecondary"
            height={46}
            textKey="ok"
            onClicked={onDismissed}
          />
        </View>
      }
      onAndroidHardwareBackPressed={onDismissed}
    />
  );
}

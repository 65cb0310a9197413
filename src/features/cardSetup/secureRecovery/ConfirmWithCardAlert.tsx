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
  /** The number on the card is a wrong one: gives it up, while that is possible. */
  onEnterAgain: (() => void) | undefined;
}

export function ConfirmWithCardAlert({ alertControllerRef, onDismissed, onEnterAgain }: Props) {
  const { t } = useTranslation();
  return (
    <Alert
      alertControllerRef={alertControllerRef}
      title={t('check_seed_title')}
      message={t('check_seed_des')}
      centerComponent={
        <View style={{ alignItems: 'center', gap: space.m }}>
          <CardPicture width={86} height={136} showsButton />
          {/* Quiet: who agrees does so on the card. */}
          <ContainedButton
            style={{ alignSelf: 'stretch' }}
            color="secondary"
            height={46}
            textKey={onEnterAgain ? 'secureRecovery_btn_again' : 'cmm_gotIt'}
            onClicked={onEnterAgain ?? onDismissed}
          />
        </View>
      }
      onAndroidHardwareBackPressed={onDismissed}
    />
  );
}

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
  /** Enters the last word again because the card shows a wrong number. Undefined if that's impossible. */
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
          {/* Secondary, because the user confirms on the card and not here. */}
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

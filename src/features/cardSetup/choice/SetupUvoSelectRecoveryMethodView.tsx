import { View } from 'react-native';
import { RecoveryMethod } from '@/state/setup';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { SetupPage } from '@/ui/setupPage/SetupPage';
import { space } from '@/ui/theme/scale';
import { TitleSection } from '../TitleSection';
import { PressableOptionView } from './PressableOptionView';

interface Props {
  recoveryMethod: RecoveryMethod | undefined;
  onSelectRecoveryMethod: (method: RecoveryMethod) => void;
  onPressConfirm: () => void;
  onPressBack: () => void;
}

export function SetupUvoSelectRecoveryMethodView(props: Props) {
  const { t } = useTranslation();
  const propsOf = (method: RecoveryMethod) => ({
    isFocus: props.recoveryMethod === method,
    onPress: () => props.onSelectRecoveryMethod(method),
  });
  return (
    <SetupPage
      goBack={props.onPressBack}
      buttonTextKey="btn_next"
      isButtonDisabled={!props.recoveryMethod}
      onButtonClicked={props.onPressConfirm}
    >
      <TitleSection title={t('bt_empty_wallet_recover_wallet_str')} desc={t('basicRecovery_des')} />
      <View style={{ gap: space.m }}>
        <PressableOptionView
          titleKey="basicRecovery_con_title_1_simpleRecovery"
          descKey="basicRecovery_con_des_1"
          {...propsOf(RecoveryMethod.WithMnemonic)}
        />
        <PressableOptionView
          titleKey="basicRecovery_con_title_2_advanceRecovery"
          descKey="basicRecovery_con_des_2"
          {...propsOf(RecoveryMethod.WithSecureRecovery)}
        />
      </View>
    </SetupPage>
  );
}

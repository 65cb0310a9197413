import { View } from 'react-native';
import { CreationMethod } from '@/state/setup';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { SetupPage } from '@/ui/setupPage/SetupPage';
import { space } from '@/ui/theme/scale';
import { TitleSection } from '../TitleSection';
import { PressableOptionView } from './PressableOptionView';

interface Props {
  creationMethod: CreationMethod | undefined;
  onSelectCreationMethod: (method: CreationMethod) => void;
  onPressConfirm: () => void;
  onPressBack: () => void;
}

export function SetupUvoSelectCreationMethodView(props: Props) {
  const { t } = useTranslation();
  const propsOf = (method: CreationMethod) => ({
    isFocus: props.creationMethod === method,
    onPress: () => props.onSelectCreationMethod(method),
  });
  return (
    <SetupPage
      goBack={props.onPressBack}
      buttonTextKey="btn_next"
      isButtonDisabled={!props.creationMethod}
      onButtonClicked={props.onPressConfirm}
    >
      <TitleSection title={t('produceSeed_title')} desc={t('produceSeed_des')} />
      <View style={{ gap: space.m }}>
        <PressableOptionView
          titleKey="produceSeed_con_title_1_cardProduce"
          descKey="produceSeed_con_des_1_mUvo"
          floatingLabelKey="cmm_moreSafe"
          icon={<Icon name="credit-card" />}
          {...propsOf(CreationMethod.CardGenerateSeed)}
        />
        <PressableOptionView
          titleKey="produceSeed_con_title_2_appProduce"
          descKey="produceSeed_con_des_2_mUvo"
          icon={<Icon name="smartphone" />}
          {...propsOf(CreationMethod.AppGenerateSeed)}
        />
      </View>
    </SetupPage>
  );
}

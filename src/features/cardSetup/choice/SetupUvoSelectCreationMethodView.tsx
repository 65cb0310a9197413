/*
 * Offers the two ways to generate a seed, on the card or in the app, as a ChoicePage whose
 * selection the parent owns.
 */
import { CreationMethod } from '@/state/setup';
import { Icon } from '@/ui/icon/Icon';
import { ChoicePage } from './ChoicePage';

interface Props {
  creationMethod: CreationMethod | undefined;
  onSelectCreationMethod: (method: CreationMethod) => void;
  onPressConfirm: () => void;
  onPressBack: () => void;
}

/**
 * The spread supplies onPressConfirm and onPressBack. The selection has other names in ChoicePage,
 * so it is passed once more as `chosen` and `onChoose`.
 */
export const SetupUvoSelectCreationMethodView = (props: Props) => (
  <ChoicePage
    {...props}
    titleKey="produceSeed_title"
    descKey="produceSeed_des"
    chosen={props.creationMethod}
    onChoose={props.onSelectCreationMethod}
    options={[
      {
        key: CreationMethod.CardGenerateSeed,
        titleKey: 'produceSeed_con_title_1_cardProduce',
        descKey: 'produceSeed_con_des_1_mUvo',
        floatingLabelKey: 'cmm_moreSafe',
        icon: <Icon name="credit-card" />,
      },
      {
        key: CreationMethod.AppGenerateSeed,
        titleKey: 'produceSeed_con_title_2_appProduce',
        descKey: 'produceSeed_con_des_2_mUvo',
        icon: <Icon name="smartphone" />,
      },
    ]}
  />
);

/*
 * Lets the user decide whether the card or the app creates the seed, when backup cards are
 * present. The container holds the choice until it is confirmed, then stores it and opens the
 * matching page. The view maps the two methods to the options of a ChoicePage.
 */
import { useState } from 'react';
import { ChoicePage } from '@/features/cardSetup/choice/ChoicePage';
import { OnboardMethodMapper } from '@/features/cardSetup/choice/onboardMethodMapper';
import { useGoBack, useRootNavigation, useRouteParams } from '@/features/navigation/hooks';
import { CreationMethod, setupActions } from '@/state/setup';
import { getStore } from '@/state/store';
import { RouteName } from '@/utils/routeName.table';
import { SetPrimaryFlow } from './setPrimaryFlow';

/** Selects who creates the seed. If it is the card, there is no phrase, only the backup cards. */
export function SetupRoSelectCreationMethod() {
  const navigation = useRootNavigation();
  const { password } = useRouteParams('SETUP_RO_SELECT_CREATION_METHOD');
  // Starts undefined, so neither option is preselected and the user has to decide.
  const [creationMethod, setCreationMethod] = useState<CreationMethod>();

  const confirm = () => {
    // Stops before anything is dispatched if there is no choice yet. It also narrows the type for
    // the calls below.
    if (!creationMethod) throw new Error('SetupRoSelectCreationMethod >>> creationMethod not found.');
    const { dispatch } = getStore();
    // The store gets both the choice and the onboard method derived from it, before the next page
    // opens and can read them.
    dispatch(setupActions.userSetupRoSelectedCreationMethod(creationMethod));
    dispatch(setupActions.userSelectedOnboardMethod(OnboardMethodMapper.fromCreationMetohd(creationMethod)));
    // The card makes its own seed, so the phrase page is skipped and no seedsHex is passed.
    // SetupRoSetPrimaryCard then hands undefined to the wallet creation.
    if (creationMethod === CreationMethod.CardGenerateSeed) {
      const flow = SetPrimaryFlow.CardGenerateSeed;
      navigation.navigate(RouteName.SETUP_RO_SET_PRIMARY_CARD, { flow, password });
    } else {
      // The same sealed password travels on under another parameter name, because this route
      // expects createdPassword.
      navigation.navigate(RouteName.SETUP_RO_CREATION_GENERATE_MNEMONIC, { createdPassword: password });
    }
  };

  return (
    <SetupRoSelectCreationMethodView
      creationMethod={creationMethod}
      onSelectCreationMethod={setCreationMethod}
      onPressConfirm={confirm}
      onPressBack={useGoBack()}
    />
  );
}

interface Props {
  creationMethod: CreationMethod | undefined;
  onSelectCreationMethod: (method: CreationMethod) => void;
  onPressConfirm: () => void;
  onPressBack: () => void;
}

/**
 * The spread hands over onPressConfirm and onPressBack under their own names. The selection is
 * passed again as chosen and onChoose, the names that are used for it here.
 */
export const SetupRoSelectCreationMethodView = (props: Props) => (
  <ChoicePage
    {...props}
    titleKey="produceSeed_title_ro"
    descKey="produceSeed_des_ro"
    hintKey="produceSeed_hint_chooseBest"
    chosen={props.creationMethod}
    onChoose={props.onSelectCreationMethod}
    options={[
      {
        key: CreationMethod.CardGenerateSeed,
        titleKey: 'produceSeed_con_title_1_cardProduce_ro',
        floatingLabelKey: 'produceSeed_con_des_1_noPhrase',
        descKey: 'produceSeed_con_des_1',
        bottomWarningKey: 'produceSeed_con_keep_1',
      },
      {
        key: CreationMethod.AppGenerateSeed,
        titleKey: 'produceSeed_con_title_2_appProduce_ro',
        floatingLabelKey: 'produceSeed_con_des_2_writePhrase',
        descKey: 'produceSeed_con_des_2',
        bottomWarningKey: 'produceSeed_con_keep_2',
      },
    ]}
  />
);

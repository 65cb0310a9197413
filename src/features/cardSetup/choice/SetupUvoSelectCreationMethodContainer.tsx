/*
 * Lets the user choose where the seed is generated and keeps the choice in local state until it is
 * confirmed. Confirming records the matching onboarding method in the store, then opens the page
 * for the phrase length with the choice as `importMethod`.
 */
import { useState } from 'react';
import { useGoBack, useRootNavigation } from '@/features/navigation/hooks';
import { type CreationMethod, setupActions } from '@/state/setup';
import { getStore } from '@/state/store';
import { RouteName } from '@/utils/routeName.table';
import { OnboardMethodMapper } from './onboardMethodMapper';
import { SetupUvoSelectCreationMethodView } from './SetupUvoSelectCreationMethodView';

export function SetupUvoSelectCreationMethodContainer() {
  const navigation = useRootNavigation();
  const [creationMethod, setCreationMethod] = useState<CreationMethod>();
  const confirm = () => {
    // The button is disabled without a choice; this check also narrows the type for the mapper.
    if (!creationMethod) return;
    const onboardMethod = OnboardMethodMapper.fromCreationMetohd(creationMethod);
    getStore().dispatch(setupActions.userSelectedOnboardMethod(onboardMethod));
    navigation.navigate(RouteName.SETUP_UVO_SELECT_MNEMONIC_LENGTH, { importMethod: creationMethod });
  };
  return (
    <SetupUvoSelectCreationMethodView
      creationMethod={creationMethod}
      onSelectCreationMethod={setCreationMethod}
      onPressConfirm={confirm}
      onPressBack={useGoBack()}
    />
  );
}

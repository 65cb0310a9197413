import { getCardRepository } from '@/database/cards/cardRepository';
import { useGoBack, useRootNavigation } from '@/features/navigation/hooks';
import { requiredSetupUvoInfo } from '@/state/setup';
import { getStore } from '@/state/store';
import { RouteName } from '@/utils/routeName.table';
import { AlreadyOnboardedAlert, useShowAlreadyOnboardedAlertRef } from '../onboarding/AlreadyOnboardedAlert';
import { SetupRoSelectCreationOrRecoveryView } from './SetupRoSelectCreationOrRecoveryView';

export function SetupUvoSelectCreationOrRecovery() {
  const navigation = useRootNavigation();
  const showAlreadyOnboarded = useShowAlreadyOnboardedAlertRef();
  const create = () => {
    const { cardId } = requiredSetupUvoInfo(getStore().getState());
    if (getCardRepository().isOnboarded(cardId)) showAlreadyOnboarded.current?.(cardId);
    else navigation.navigate(RouteName.SETUP_UVO_SELECT_CREATION_METHOD);
  };
  return (
    <>
      <SetupRoSelectCreationOrRecoveryView
        onPressBack={useGoBack()}
        onPressCreate={create}
        onPressRecover={() => navigation.navigate(RouteName.SETUP_UVO_SELECT_RECOVERY_METHOD)}
      />
      <AlreadyOnboardedAlert navigation={navigation} showAlertRef={showAlreadyOnboarded} />
    </>
  );
}

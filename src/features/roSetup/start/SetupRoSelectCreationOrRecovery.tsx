/*
 * Asks whether to create a wallet or recover one, records the answer in the store and opens the
 * matching page. Creation goes on to the NFC tutorial, and recovery to the choice of a method.
 */
import { RoCardPicture } from 'card/nfc/RoCardPicture';
import { SetupRoSelectCreationOrRecoveryView } from '@/features/cardSetup/choice/SetupRoSelectCreationOrRecoveryView';
import { useGoBack, useRootNavigation } from '@/features/navigation/hooks';
import { setupActions } from '@/state/setup';
import { getStore } from '@/state/store';
import { RouteName } from '@/utils/routeName.table';

export function SetupRoSelectCreationOrRecovery() {
  const navigation = useRootNavigation();
  // The choice isn't a route parameter. It is dispatched before navigating, so the next page finds
  // it in the store when it opens.
  const choose = (choice: 'creation' | 'recovery') =>
    getStore().dispatch(setupActions.userSetupRoSelectedCreationOrRecovery(choice));
  return (
    <SetupRoSelectCreationOrRecoveryView
      picture={<RoCardPicture width={234} />}
      titleKey="setupRo_title"
      descKey="setupRo_des"
      onPressBack={useGoBack()}
      onPressCreate={() => {
        choose('creation');
        navigation.navigate(RouteName.SETUP_RO_ACTIVATE_CARDS_TUTORIAL);
      }}
      onPressRecover={() => {
        choose('recovery');
        navigation.navigate(RouteName.SETUP_RO_SELECT_RECOVERY_METHOD);
      }}
    />
  );
}

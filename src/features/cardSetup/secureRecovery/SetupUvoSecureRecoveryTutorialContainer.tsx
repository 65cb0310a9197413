/*
 * Connects the tutorial page to the navigation. The next button doesn't navigate by itself: it
 * goes through `callShowAlert`, and `onConfirmed` opens the recovery screen with the
 * `mnemonicLength` of this route. The alert has to be mounted next to the view, because it is
 * reached through the ref.
 */
import { useGoBack, useRootNavigation, useRouteParams } from '@/features/navigation/hooks';
import { callShowAlert } from '@/ui/alert/DoNotShowAgainAlert';
import { RouteName } from '@/utils/routeName.table';
import {
  ChargeCardWhenRecoveringAlert,
  useChargeCardWhenRecoveringAlertRef,
} from '../choice/preparationAlerts';
import { SetupUvoSecureRecoveryTutorialView } from './SetupUvoSecureRecoveryTutorialView';

export function SetupUvoSecureRecoveryTutorialContainer() {
  const navigation = useRootNavigation();
  const { mnemonicLength } = useRouteParams('SETUP_UVO_SECURE_RECOVERY_TUTORIAL');
  const chargeAlert = useChargeCardWhenRecoveringAlertRef();
  return (
    <>
      <SetupUvoSecureRecoveryTutorialView
        onPressGoBack={useGoBack()}
        onPressNext={() =>
          callShowAlert(chargeAlert, {
            onConfirmed: () => navigation.navigate(RouteName.SETUP_UVO_SECURE_RECOVERY, { mnemonicLength }),
          })
        }
      />
      <ChargeCardWhenRecoveringAlert showAlertRef={chargeAlert} />
    </>
  );
}

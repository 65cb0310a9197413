/*
 * Asks for the password of a card that already has a wallet and passes it, sealed, to the page
 * that scans the card. That page returns here with the remaining attempts after a wrong password.
 */
import { WhoseWalletNotice } from '@/features/cardSetup/WhoseWalletNotice';
import { useGoBack, useRootNavigation, useRouteParams } from '@/features/navigation/hooks';
import { RouteName } from '@/utils/routeName.table';
import { Sealed } from '@/utils/sealed';
import { isValidPairingPassword } from '../password/pairingPassword';
import { SetupRoRecoveryImportPasswordView } from '../password/SetupRoRecoveryImportPasswordView';
import { useEditingPasswordEffects } from '../password/useEditingPasswordEffects';
import { SetPrimaryFlow } from '../primaryCard/setPrimaryFlow';

export function SetupRoRecoveryImportPassword() {
  const navigation = useRootNavigation();
  // The parameters are missing when the page is opened from the choice of the recovery method, so
  // remainingTimes is then undefined and no error is shown.
  const params = useRouteParams('SETUP_RO_RECOVERY_IMPORT_PASSWORD');
  // The rest holds setPassword and errorMessage, which go to the view unchanged.
  const { password, ...edit } = useEditingPasswordEffects(params?.remainingTimes);
  return (
    <SetupRoRecoveryImportPasswordView
      {...edit}
      notice={<WhoseWalletNotice />}
      password={password}
      disabledConfirmButton={!isValidPairingPassword(password)}
      onPressConfirm={() =>
        navigation.navigate(RouteName.SETUP_RO_SET_PRIMARY_CARD, {
          flow: SetPrimaryFlow.RecoverWithPassword,
          password: new Sealed(password),
        })
      }
      onPressBack={useGoBack()}
    />
  );
}

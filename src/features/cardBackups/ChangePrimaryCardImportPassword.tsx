/*
 * Asks for the password of the backup card and passes it, sealed, to the tap screen. That screen
 * returns here with the remaining attempts when the card refuses the password or is locked.
 */
import { useGoBack, useRootNavigation, useRouteParams } from '@/features/navigation/hooks';
import { isValidPairingPassword } from '@/features/roSetup/password/pairingPassword';
import { SetupRoRecoveryImportPasswordView } from '@/features/roSetup/password/SetupRoRecoveryImportPasswordView';
import { useEditingPasswordEffects } from '@/features/roSetup/password/useEditingPasswordEffects';
import { RouteName } from '@/utils/routeName.table';
import { Sealed } from '@/utils/sealed';

export function ChangePrimaryCardImportPassword() {
  const navigation = useRootNavigation();
  const params = useRouteParams('CHANGE_PRIMARY_CARD_IMPORT_PASSWORD');
  // There are no parameters on the first visit, so remainingTimes is undefined until a card has
  // reported a failed attempt.
  const { password, ...edit } = useEditingPasswordEffects(params?.remainingTimes);
  return (
    <SetupRoRecoveryImportPasswordView
      {...edit}
      descKey="changePrimaryCard_des_inputPassword"
      password={password}
      disabledConfirmButton={!isValidPairingPassword(password)}
      onPressConfirm={() =>
        navigation.navigate(RouteName.CHANGE_PRIMARY_CARD, { password: new Sealed(password) })
      }
      onPressBack={useGoBack()}
    />
  );
}

/*
 * Asks for the new password twice. The first screen lets a valid password through and sends it,
 * wrapped in Sealed, with the checked cards to the second, which opens it to compare the repeated
 * entry. What the user types lives in the state of each screen, and the reset screen receives the
 * second screen's params as they are, still sealed.
 */
import { useState } from 'react';
import { useGoBack, useRootNavigation, useRouteParams } from '@/features/navigation/hooks';
import {
  getPasswordMismatchErrorMessage,
  isValidPairingPassword,
} from '@/features/roSetup/password/pairingPassword';
import { SetupRoConfirmPasswordView } from '@/features/roSetup/password/SetupRoConfirmPassword';
import { SetupRoCreatePasswordView } from '@/features/roSetup/password/SetupRoCreatePassword';
import { RouteName } from '@/utils/routeName.table';
import { Sealed } from '@/utils/sealed';

export function ChangeRoPwdCreateNewScreen() {
  const { checkedCards } = useRouteParams('CHANGE_RO_PWD_CREATE_NEW');
  const navigation = useRootNavigation();
  const [password, setPassword] = useState('');
  return (
    <SetupRoCreatePasswordView
      password={password}
      setPassword={setPassword}
      disabledConfirmButton={!isValidPairingPassword(password)}
      onPressConfirm={() =>
        navigation.navigate(RouteName.CHANGE_RO_PWD_CONFIRM_NEW, {
          checkedCards,
          newPassword: new Sealed(password),
        })
      }
      onPressBack={useGoBack()}
    />
  );
}

export function ChangeRoPwdConfirmNewScreen() {
  const params = useRouteParams('CHANGE_RO_PWD_CONFIRM_NEW');
  // Opened for the comparison while the user types. The button stays off until both entries are
  // equal, so a confirmed password is the one validated before.
  const newPassword = params.newPassword.open();
  const navigation = useRootNavigation();
  const [password, setPassword] = useState('');
  return (
    <SetupRoConfirmPasswordView
      password={password}
      setPassword={setPassword}
      disabledConfirmButton={password !== newPassword}
      errorMessage={getPasswordMismatchErrorMessage(password, newPassword)}
      onPressConfirm={() => navigation.navigate(RouteName.CHANGE_RO_PWD_RESET, params)}
      onPressBack={useGoBack()}
    />
  );
}

import { useState } from 'react';
import { useGoBack, useRootNavigation } from '@/features/navigation/hooks';
import { RecoveryMethod, setupActions } from '@/state/setup';
import { getStore } from '@/state/store';
import { callShowAlert } from '@/ui/alert/DoNotShowAgainAlert';
import { RouteName } from '@/utils/routeName.table';
import { OnboardMethodMapper } from './onboardMethodMapper';
import { TakeOutMnemonicCardAlert, useTakeOutMnemonicCardAlertRef } from './preparationAlerts';
import { SetupUvoSelectRecoveryMethodView } from './SetupUvoSelectRecoveryMethodView';

export function SetupUvoSelectRecoveryMethodContainer() {
  const navigation = useRootNavigation();
  const [recoveryMethod, setRecoveryMethod] = useState<RecoveryMethod>();
  const takeOutAlert = useTakeOutMnemonicCardAlertRef();
  const confirm = () => {
    if (!recoveryMethod) return;
    const onboardMethod = OnboardMethodMapper.fromRecoveryMethod(recoveryMethod);
    getStore().dispatch(setupActions.userSelectedOnboardMethod(onboardMethod));
    if (recoveryMethod === RecoveryMethod.WithMnemonic) {
      navigation.navigate(RouteName.SETUP_UVO_RESTORE_MNEMONIC);
      return;
    }
    callShowAlert(takeOutAlert, {
      onConfirmed: () =>
        navigation.navigate(RouteName.SETUP_UVO_SELECT_MNEMONIC_LENGTH, {
          importMethod: RecoveryMethod.WithSecureRecovery,
        }),
    });
  };
  return (
    <>
      <SetupUvoSelectRecoveryMethodView
        recoveryMethod={recoveryMethod}
        onSelectRecoveryMethod={setRecoveryMethod}
        onPressConfirm={confirm}
        onPressBack={useGoBack()}
      />
      <TakeOutMnemonicCardAlert showAlertRef={takeOutAlert} />
    </>
  );
}

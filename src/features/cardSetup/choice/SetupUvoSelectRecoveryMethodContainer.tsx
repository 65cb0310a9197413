/*
 * Lets the user choose how to restore a wallet and starts the matching path. Confirming records
 * the onboarding method in the store and then splits: for a recovery phrase, the card is checked
 * to be empty before the page for entering it opens, while secure recovery shows an alert first
 * and goes on to the page for the phrase length, where the card is checked.
 */
import { useExecuteBleCardCommandsRef } from 'card/connection/BleCardConnectionContainer';
import { useState } from 'react';
import { useGoBack, useRootNavigation } from '@/features/navigation/hooks';
import { RecoveryMethod, requiredSetupUvoInfo, setupActions } from '@/state/setup';
import { getStore } from '@/state/store';
import { callShowAlert } from '@/ui/alert/DoNotShowAgainAlert';
import { RouteName } from '@/utils/routeName.table';
import { EmptyCardConnection } from '../emptyCard/EmptyCardConnection';
import { requireEmptyCard } from '../emptyCard/requireEmptyCard';
import { useCardStep } from '../useCardStep';
import { OnboardMethodMapper } from './onboardMethodMapper';
import { TakeOutMnemonicCardAlert, useTakeOutMnemonicCardAlertRef } from './preparationAlerts';
import { SetupUvoSelectRecoveryMethodView } from './SetupUvoSelectRecoveryMethodView';

export function SetupUvoSelectRecoveryMethodContainer() {
  const navigation = useRootNavigation();
  const [recoveryMethod, setRecoveryMethod] = useState<RecoveryMethod>();
  const takeOutAlert = useTakeOutMnemonicCardAlertRef();
  const executeRef = useExecuteBleCardCommandsRef();
  const runStep = useCardStep(executeRef);

  const askForPhrase = async () => {
    const { cardId } = requiredSetupUvoInfo(getStore().getState());
    try {
      // Throws for a card that isn't empty, which skips the navigation below. EmptyCardConnection
      // then offers what to do with that card.
      await runStep(card => requireEmptyCard(card, cardId));
      navigation.navigate(RouteName.SETUP_UVO_RESTORE_MNEMONIC);
    } catch (error) {
      console.log('SetupUvoSelectRecoveryMethodContainer.askForPhrase >>> error: ', error);
    }
  };

  const confirm = () => {
    if (!recoveryMethod) return;
    const onboardMethod = OnboardMethodMapper.fromRecoveryMethod(recoveryMethod);
    // Stored before either path starts. If the user later opens a wallet found on the card,
    // EmptyCardConnection replaces this value.
    getStore().dispatch(setupActions.userSelectedOnboardMethod(onboardMethod));
    if (recoveryMethod === RecoveryMethod.WithMnemonic) {
      void askForPhrase();
      return;
    }
    // The view offers two methods, so what is left here is secure recovery. Navigation happens in
    // the callback, not right after this call, so that the user confirms first.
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
      <EmptyCardConnection executeRef={executeRef} />
    </>
  );
}

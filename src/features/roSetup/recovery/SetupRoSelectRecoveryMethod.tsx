/*
 * Lets the user choose between restoring a wallet with its phrase and with the password of a card.
 * The container keeps the choice until it is confirmed, then writes it to the store and opens the
 * first page of that path. The view maps the two methods to the options of a ChoicePage.
 */
import { useState } from 'react';
import { ChoicePage } from '@/features/cardSetup/choice/ChoicePage';
import { OnboardMethodMapper } from '@/features/cardSetup/choice/onboardMethodMapper';
import { useGoBack, useRootNavigation, useRouteParams } from '@/features/navigation/hooks';
import { RecoveryMethod, setupActions } from '@/state/setup';
import { getStore } from '@/state/store';
import { Icon } from '@/ui/icon/Icon';
import { RouteName } from '@/utils/routeName.table';
import { SetupRoTestIds } from '../testIds.table';

/** Restores a wallet onto empty cards with its phrase, or onto this phone with a card that still has it. */
export function SetupRoSelectRecoveryMethod() {
  const navigation = useRootNavigation();
  const params = useRouteParams('SETUP_RO_SELECT_RECOVERY_METHOD');
  // The route may preselect a method. It is read on the first render, so a later change of the
  // parameter does not replace what the user has chosen. Without parameters, nothing is selected.
  const [recoveryMethod, setRecoveryMethod] = useState(params?.recoveryMethod);

  const confirm = () => {
    // The choice can still be undefined here. Throwing before the first dispatch leaves the store
    // as it was.
    if (!recoveryMethod) throw new Error('SetupRoSelectRecoveryMethod >>> recoveryMethod not found.');
    const { dispatch } = getStore();
    // Both values are stored before the navigation: the method itself and the onboard method that
    // the mapper derives from it.
    dispatch(setupActions.userSetupRoSelectedRecoveryMethod(recoveryMethod));
    dispatch(setupActions.userSelectedOnboardMethod(OnboardMethodMapper.fromRecoveryMethod(recoveryMethod)));
    // The phrase is not asked for yet, because the cards that will receive the wallet have to be
    // activated first.
    if (recoveryMethod === RecoveryMethod.WithMnemonic) {
      navigation.navigate(RouteName.SETUP_RO_ACTIVATE_CARDS_TUTORIAL);
    }
    // The card already has its wallet, so this path goes straight to the password, without the
    // tutorial. No parameters are passed, as no attempt has failed yet.
    if (recoveryMethod === RecoveryMethod.WithPassword) {
      navigation.navigate(RouteName.SETUP_RO_RECOVERY_IMPORT_PASSWORD);
    }
  };

  return (
    <SetupRoSelectRecoveryMethodView
      recoveryMethod={recoveryMethod}
      onSelectRecoveryMethod={setRecoveryMethod}
      onPressConfirm={confirm}
      onPressBack={useGoBack()}
    />
  );
}

interface Props {
  recoveryMethod: RecoveryMethod | undefined;
  onSelectRecoveryMethod: (method: RecoveryMethod) => void;
  onPressConfirm: () => void;
  onPressBack: () => void;
}

/**
 * The confirm and back handlers reach ChoicePage through the spread. The password option comes
 * first, and the keys of the options are the values that onSelectRecoveryMethod receives.
 */
export const SetupRoSelectRecoveryMethodView = (props: Props) => (
  <ChoicePage
    {...props}
    titleKey="recoveryMethod_title"
    buttonTestId={SetupRoTestIds.setup_ro_recovery_method_confirm_btn}
    chosen={props.recoveryMethod}
    onChoose={props.onSelectRecoveryMethod}
    options={[
      {
        key: RecoveryMethod.WithPassword,
        titleKey: 'recoveryMethod_con_title_password',
        descKey: 'recoveryMethod_con_des_password',
        icon: <Icon name="credit-card" />,
      },
      {
        key: RecoveryMethod.WithMnemonic,
        titleKey: 'recoveryMethod_con_title_mnemonic',
        descKey: 'recoveryMethod_con_des_mnemonic',
        icon: <Icon name="file-text" />,
        testID: SetupRoTestIds.setup_ro_recovery_method_mnemonic,
      },
    ]}
  />
);

/*
 * Lets the user type the new password a second time and then picks the next step of the setup. The
 * container compares the entry with the sealed password from the route, and the view combines that
 * result with its own two ticks to enable the button. On confirmation, a recovery goes to the
 * phrase entry, a creation with backup cards goes to the choice of who makes the seed, and a
 * creation without them goes straight to a new phrase.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { TitleSection } from '@/features/cardSetup/TitleSection';
import { useGoBack, useRootNavigation, useRouteParams } from '@/features/navigation/hooks';
import { OnboardMethod, setupActions, useHasActivatedBackupCards, useSetupRoInfo } from '@/state/setup';
import { getStore } from '@/state/store';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { CheckAgreementView } from '@/ui/setupPage/CheckAgreementView';
import { SetupPage } from '@/ui/setupPage/SetupPage';
import { RouteName } from '@/utils/routeName.table';
import { SetupRoTestIds } from '../testIds.table';
import { PasswordInputSection } from './PasswordInputSection';
import { getPasswordMismatchErrorMessage } from './pairingPassword';

/** The user repeats the new password before it is set on the cards. */
export function SetupRoConfirmPassword() {
  const navigation = useRootNavigation();
  const { createdPassword } = useRouteParams('SETUP_RO_CONFIRM_PASSWORD');
  const { creationOrRecovery } = useSetupRoInfo();
  const hasBackupCards = useHasActivatedBackupCards();
  const [password, setPassword] = useState('');

  // Does not compare the passwords itself but relies on the disabled button. It passes on
  // createdPassword, which is still sealed, and not the repeated entry. If creationOrRecovery has
  // neither value, nothing happens.
  const confirm = () => {
    if (creationOrRecovery === 'recovery') {
      navigation.navigate(RouteName.SETUP_RO_RECOVERY_IMPORT_MNEMONIC, { createdPassword });
    } else if (creationOrRecovery === 'creation' && hasBackupCards) {
      navigation.navigate(RouteName.SETUP_RO_SELECT_CREATION_METHOD, { password: createdPassword });
    } else if (creationOrRecovery === 'creation') {
      // A seed from the card has no phrase, so without a backup card it would be the only copy.
      getStore().dispatch(setupActions.userSelectedOnboardMethod(OnboardMethod.AppGenerateSeed));
      // The choice page is skipped here, so the onboard method that it would have stored is
      // dispatched before this navigation.
      navigation.navigate(RouteName.SETUP_RO_CREATION_GENERATE_MNEMONIC, { createdPassword });
    }
  };

  // For a created password of 12345678, the entry 1234 disables the button without an error,
  // 12345679 disables it and shows the error, and 12345678 enables it once both boxes are ticked.
  return (
    <SetupRoConfirmPasswordView
      password={password}
      setPassword={setPassword}
      disabledConfirmButton={password !== createdPassword.open()}
      errorMessage={getPasswordMismatchErrorMessage(password, createdPassword.open())}
      onPressConfirm={confirm}
      onPressBack={useGoBack()}
    />
  );
}

interface Props {
  password: string;
  setPassword: (password: string) => void;
  disabledConfirmButton: boolean;
  errorMessage: string | undefined;
  onPressConfirm: () => void;
  onPressBack: () => void;
}

/** Both boxes must be ticked to continue. */
export function SetupRoConfirmPasswordView(props: Props) {
  const { t } = useTranslation();
  // Both ticks live in the view and start unticked on each mount. Editing the password afterwards
  // does not reset them.
  const [isWrittenDown, setIsWrittenDown] = useState(false);
  const [isAgreed, setIsAgreed] = useState(false);
  return (
    <SetupPage
      goBack={props.onPressBack}
      buttonTextKey="btn_next"
      buttonTestId={SetupRoTestIds.setup_ro_confirm_password_confirm_btn}
      isButtonDisabled={props.disabledConfirmButton || !isWrittenDown || !isAgreed}
      onButtonClicked={props.onPressConfirm}
    >
      <TitleSection title={t('confirmSeed_title')} desc={t('confirmSeed_des')} />
      <PasswordInputSection
        labalName={t('enterSeed_label_enterSeed')}
        password={props.password}
        setPassword={props.setPassword}
        errorMessage={props.errorMessage}
      />
      <View>
        <CheckAgreementView
          textKey="confirmSeed_checkbox_writtenDown"
          testID={SetupRoTestIds.setup_ro_confirm_password_written_down_checkbox}
          isAgreementChecked={isWrittenDown}
          checkAgreement={() => setIsWrittenDown(!isWrittenDown)}
        />
        <CheckAgreementView
          textKey="confirmSeed_checkbox_agreement"
          testID={SetupRoTestIds.setup_ro_confirm_password_agreement_checkbox}
          isAgreementChecked={isAgreed}
          checkAgreement={() => setIsAgreed(!isAgreed)}
        />
      </View>
    </SetupPage>
  );
}

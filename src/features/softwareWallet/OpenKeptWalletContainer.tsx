/*
 * Opens a wallet again from the password and phrase that the keychain still holds. The user is
 * checked first, by typed password or by biometrics, and both ways are given the same `open` task.
 * That task reads the two secrets, notes the onboarding method and runs the import. Errors of the
 * check appear at the field, those of the task in an alert.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useGoBack } from '@/features/navigation/hooks';
import { useEnterPassword } from '@/features/security/password/useEnterPassword';
import { useValidatePasswordUseCase } from '@/features/security/password/useValidatePasswordUseCase';
import { ResetWalletModalContainer } from '@/features/security/reset/ResetWalletModalContainer';
import { PasswordTestIds } from '@/features/security/testIds.table';
import { useBiometryName } from '@/features/security/useBiometryName';
import { AUTHENTICATION_TYPE, SecureKeychainManager } from '@/services/secrets/secureKeychainManager';
import { OnboardMethod, setupActions } from '@/state/setup';
import { getStore } from '@/state/store';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { TextButton } from '@/ui/button/TextButton';
import { ErrorAlert } from '@/ui/errors/ErrorAlert';
import { FormPage } from '@/ui/form/FormPage';
import { useAnswer } from '@/ui/hooks/useAnswer';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { ErrorMessageText } from '@/ui/input/ErrorMessageText';
import { PasswordTextInput } from '@/ui/input/PasswordTextInput';
import { SetupSoftwareWalletDescription } from '@/ui/setupPage/SetupSoftwareWalletDescription';
import { space } from '@/ui/theme/scale';
import { useTask } from '@/utils/hooks/useTask';
import { useImportAndOpen } from './useImportWalletUseCase';

/** Whoever confirmed their transactions with biometrics can also open the wallet with them. */
const wasWithBiometrics = async () =>
  (await SecureKeychainManager.getAuthenticationType()) === AUTHENTICATION_TYPE.BIOMETRICS;

/** The app has lost its wallet, but the keychain still has the phrase. Its owner can open it again. */
export function OpenKeptWalletContainer() {
  const { t } = useTranslation();
  const goBack = useGoBack();
  const { biometry } = useBiometryName();
  // Counts as false until the keychain has answered, so the biometric button can only appear after
  // that. The same value is handed to the import.
  const { data: withBiometrics = false } = useAnswer(wasWithBiometrics, []);
  const [isResetVisible, setIsResetVisible] = useState(false);
  const importAndOpen = useImportAndOpen();

  // Passed to the password check below instead of being bound to a button. A call during a running
  // import is ignored, so that two don't run side by side.
  const { fetch: open, error: importError } = useTask(
    async () => {
      // Read from the keychain and not from the field, which can be empty when the user chose
      // biometrics. The phrase is asked for only after this answer has come.
      const password = await SecureKeychainManager.askForPassword();
      const phrase = await SecureKeychainManager.askForPhrase();
      // Both secrets are needed, and this is tested before anything is dispatched, so a failed
      // read leaves the store as it was.
      if (password.is !== 'there' || phrase.is !== 'there') {
        // One unreadable secret is enough for the more specific message. With the password there
        // and the phrase unreadable it is `secret_error_unreadable`; if neither is unreadable but
        // one isn't there, it is `importWallet_error`.
        const isUnreadable = [password.is, phrase.is].includes('unreadable');
        throw new Error(t(isUnreadable ? 'secret_error_unreadable' : 'importWallet_error'));
      }
      // Its other coins are searched, as for every restored wallet.
      getStore().dispatch(setupActions.userSelectedOnboardMethod(OnboardMethod.RecoverWithMnemonic));
      // Awaited, so that the task counts as running until the import is over and a failure ends up
      // in `importError`.
      await importAndOpen(password.secret, phrase.secret, withBiometrics);
    },
    { whileRunning: 'ignore' },
  );
  // Holds the typed password and whether it is shown. The open button stays disabled while the
  // password is empty.
  const entry = useEnterPassword();
  // `validate` serves both the button and the keyboard's done key; `biometricAuthentication` is
  // offered only if `withBiometrics` is true.
  const { error, validate, biometricAuthentication } = useValidatePasswordUseCase(entry.password, open);

  // The header's back button and the text button at the foot both leave through `goBack`, without
  // touching the kept secrets. Forgetting the password leads to the reset dialog instead.
  return (
    <>
      <FormPage
        onBackPressed={goBack}
        style={{ gap: space.l }}
        foot={
          <View style={{ gap: space.s }}>
            <ContainedButton textKey="openKeptWallet_btn" disabled={!entry.password} onClicked={validate} />
            {withBiometrics && (
              <ContainedButton
                text={t('screenlock_biometric', { biometry })}
                color="secondary"
                onClicked={biometricAuthentication}
              />
            )}
            <TextButton textKey="openKeptWallet_btn_other" onClicked={goBack} />
          </View>
        }
      >
        <SetupSoftwareWalletDescription
          titleText={t('openKeptWallet_title')}
          descriptionText={t('openKeptWallet_des')}
        />
        <View style={{ gap: space.xs }}>
          <PasswordTextInput
            label={t('securitySettings_title_Password')}
            testId={PasswordTestIds.password_validation}
            placeholder={t('setPassword_con_enterPassword')}
            returnKeyType="done"
            isPasswordVisible={entry.isPasswordVisible}
            setIsPasswordVisible={entry.showPassword}
            isInvalid={!!error}
            onTextChanged={entry.enterPassword}
            onSubmitEditing={validate}
          />
          <ErrorMessageText message={error?.message ?? ''} />
          <TextButton
            textKey="passwordValidation_btn_forgotPassword"
            onClicked={() => setIsResetVisible(true)}
          />
        </View>
      </FormPage>
      <ResetWalletModalContainer isVisible={isResetVisible} setVisible={setIsResetVisible} />
      <ErrorAlert error={importError} />
    </>
  );
}

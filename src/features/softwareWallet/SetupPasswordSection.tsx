/*
 * Shows one of two password forms, depending on whether a password is already kept on the phone,
 * and the biometrics switch below it. The state of both comes from hooks that the parent page
 * calls, so the parent can check the password and pass it to the import. Only the visibility of
 * the typed text and of the reset dialog is held here.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PasswordView } from '@/features/security/password/PasswordView';
import { ResetWalletModalContainer } from '@/features/security/reset/ResetWalletModalContainer';
import { TextButton } from '@/ui/button/TextButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { ErrorMessageText } from '@/ui/input/ErrorMessageText';
import { PasswordTextInput } from '@/ui/input/PasswordTextInput';
import { SetupSoftwareWalletDescription } from '@/ui/setupPage/SetupSoftwareWalletDescription';
import { SetupInputTestIds } from '@/ui/testIds.table';
import { space } from '@/ui/theme/scale';
import { BioAuthenticationView } from './BioAuthenticationView';
import type { useBioAuthUseCase } from './useBioAuthUseCase';
import type { useWalletPassword } from './useWalletPassword';

interface Props {
  /**
   * Set by the page that starts with the password. The restore page leaves it out, as its phrase
   * field comes first.
   */
  autoFocus?: boolean;
  password: ReturnType<typeof useWalletPassword>;
  /**
   * The parent gets this from the import hook and reads `isBioAuth` again when it imports, so the
   * switch must change this object and not a copy.
   */
  bioAuth: ReturnType<typeof useBioAuthUseCase>;
}

/** The password and the biometrics switch, for creating and restoring a wallet. */
export function SetupPasswordSection({ autoFocus, password, bioAuth }: Props) {
  const { t } = useTranslation();
  const { isKept, fields } = password;
  // Undefined is neither yes nor no, so no form is shown for it. Testing for falsy instead would
  // also hide the form for a new password, where `isKept` is false.
  if (isKept === undefined) return null;
  return (
    <View style={styles.section}>
      <SetupSoftwareWalletDescription
        titleText={t(isKept ? 'keepPassword_title' : 'setPassword_title')}
        descriptionText={t(isKept ? 'keepPassword_des' : 'setPassword_des')}
      />
      {isKept ? (
        <KeptPassword autoFocus={autoFocus} password={password} />
      ) : (
        <PasswordView {...fields} autoFocusPassword={autoFocus} />
      )}
      <BioAuthenticationView
        isBioAuth={bioAuth.isBioAuth}
        isBioAuthDisabled={bioAuth.isBioAuthDisabled}
        setBioAuth={bioAuth.setBioAuth}
      />
    </View>
  );
}

/**
 * The form for a password that exists already: a single field without a repetition, an error
 * message, and a way out for users who have forgotten it, which opens the reset dialog.
 */
function KeptPassword({ autoFocus, password }: Pick<Props, 'autoFocus' | 'password'>) {
  const { t } = useTranslation();
  const [isVisible, setIsVisible] = useState(false);
  const [isResetVisible, setIsResetVisible] = useState(false);
  return (
    <View style={{ gap: space.xs }}>
      <PasswordTextInput
        label={t('setPassword_label_setPassword')}
        testId={SetupInputTestIds.password_text_field}
        placeholder={t('setPassword_con_enterPassword')}
        returnKeyType="done"
        autoFocus={autoFocus}
        isPasswordVisible={isVisible}
        setIsPasswordVisible={setIsVisible}
        isInvalid={!!password.errorMessage}
        onTextChanged={password.enter}
      />
      <ErrorMessageText message={password.errorMessage} />
      <TextButton
        textKey="passwordValidation_btn_forgotPassword"
        onClicked={() => setIsResetVisible(true)}
        style={styles.forgot}
      />
      <ResetWalletModalContainer isVisible={isResetVisible} setVisible={setIsResetVisible} />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: space.s },
  forgot: { alignSelf: 'flex-start', marginStart: space.xs },
});

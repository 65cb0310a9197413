/*
 * Asks for the existing password with a title, one field, an error and a button, laid out for a
 * page or a sheet. It checks nothing itself: the caller collects the text through `editPassword`,
 * checks it after `onConfirmed` and hands back an `errorMessage`.
 */
import { StyleSheet, View } from 'react-native';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { FormBody } from '@/ui/form/FormPage';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { ErrorMessageText } from '@/ui/input/ErrorMessageText';
import { PasswordTextInput } from '@/ui/input/PasswordTextInput';
import { SetupSoftwareWalletDescription } from '@/ui/setupPage/SetupSoftwareWalletDescription';
import { edge, space } from '@/ui/theme/scale';
import { PasswordTestIds } from '../testIds.table';

interface Props {
  autoFocus?: boolean;
  /**
   * The caller holds the visibility, so it can hide the text again when it clears the entry, as
   * `resetEnteredPassword` in `useEnterPassword` does.
   */
  isPasswordVisible: boolean;
  setIsPasswordVisible: (isVisible: boolean) => void;
  editPassword: (password: string) => void;
  errorMessage?: string;
  /**
   * Disables the button, not the field.
   */
  isEditingDisabled?: boolean;
  /**
   * Called by the button and by the keyboard's done key. It carries no text, so the caller must
   * use what `editPassword` last reported.
   */
  onConfirmed: () => void;
  descriptionText?: string;
  /**
   * Falls back to the general text for confirming.
   */
  buttonText?: string;
  /** Below a header, and not in a sheet. */
  isPage?: boolean;
}

/** The content of sheets and pages that ask for the password. */
export function ValidatePasswordView({
  autoFocus = false,
  isPasswordVisible,
  setIsPasswordVisible,
  editPassword,
  errorMessage,
  isEditingDisabled,
  onConfirmed,
  descriptionText,
  buttonText,
  isPage = false,
}: Props) {
  const { t } = useTranslation();
  // Built once for both layouts, so a page and a sheet can't drift apart.
  const entry = (
    <View style={styles.entry}>
      <SetupSoftwareWalletDescription
        titleText={t('passwordValidation_title_enterPassword')}
        descriptionText={descriptionText}
        style={styles.description}
      />
      <PasswordTextInput
        label={t('securitySettings_title_Password')}
        testId={PasswordTestIds.password_validation}
        placeholder={t('setPassword_con_enterPassword')}
        returnKeyType="done"
        autoFocus={autoFocus}
        isPasswordVisible={isPasswordVisible}
        setIsPasswordVisible={setIsPasswordVisible}
        isInvalid={!!errorMessage}
        onTextChanged={editPassword}
        onSubmitEditing={onConfirmed}
      />
      <ErrorMessageText message={errorMessage ?? ''} />
    </View>
  );
  const button = (
    <ContainedButton
      text={buttonText ?? t('bt_confirm_str')}
      disabled={isEditingDisabled}
      onClicked={onConfirmed}
    />
  );
  // On a page, `FormBody` places the button as its foot; in a sheet, the styles below do it.
  if (isPage) return <FormBody foot={button}>{entry}</FormBody>;
  return (
    <View style={styles.sheet}>
      {entry}
      {button}
    </View>
  );
}

/**
 * The sheet grows to the height it is given, and the free space goes between the entry and the
 * button.
 */
const styles = StyleSheet.create({
  sheet: { flexGrow: 1, justifyContent: 'space-between', gap: space.m, padding: edge.card },
  entry: { gap: space.xs },
  description: { marginBottom: space.m },
});

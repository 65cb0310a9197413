import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { ErrorMessageText } from '@/ui/input/ErrorMessageText';
import { PasswordTextInput } from '@/ui/input/PasswordTextInput';
import { SetupSoftwareWalletDescription } from '@/ui/setupPage/SetupSoftwareWalletDescription';
import { edge, space } from '@/ui/theme/scale';
import { PasswordTestIds } from '../testIds.table';

interface Props {
  autoFocus?: boolean;
  isPasswordVisible: boolean;
  setIsPasswordVisible: (isVisible: boolean) => void;
  editPassword: (password: string) => void;
  errorMessage?: string;
  isEditingDisabled?: boolean;
  onConfirmed: () => void;
  descriptionText?: string;
  buttonText?: string;
  style?: StyleProp<ViewStyle>;
}

/** The content of pages that ask for the password. */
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
  style,
}: Props) {
  const { t } = useTranslation();
  return (
    <View style={styles.page}>
      <View style={[styles.entry, style]}>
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
      <ContainedButton
        text={buttonText ?? t('bt_confirm_str')}
        disabled={isEditingDisabled}
        onClicked={onConfirmed}
        style={styles.button}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: 'space-between' },
  entry: { paddingHorizontal: edge.card, paddingTop: space.m, gap: space.xs },
  description: { marginBottom: space.m },
  button: { marginHorizontal: edge.card, marginVertical: space.m },
});

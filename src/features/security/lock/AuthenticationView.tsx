/*
 * Draws the upper part of the lock screen: the title, the password field with its error, the link
 * for a forgotten password and, if wanted, a button for biometrics. It holds neither the password
 * nor the error. Entries go up through onPasswordChanged, and the caller sends the resulting error
 * message back down. The large unlock button isn't part of this view, but the keyboard's "done"
 * key calls the same kind of action through onUnlockButtonPressed.
 */
import { StyleSheet, View } from 'react-native';
import { TextButton } from '@/ui/button/TextButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { SheildIconSvg } from '@/ui/icon/SheildIconSvg';
import { ErrorMessageText } from '@/ui/input/ErrorMessageText';
import { PasswordTextInput } from '@/ui/input/PasswordTextInput';
import { Text } from '@/ui/text/Text';
import { corner, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { PasswordTestIds } from '../testIds.table';
import { useBiometryName } from '../useBiometryName';

interface Props {
  isPasswordFocus: boolean;
  isPasswordVisible: boolean;
  setIsPasswordVisible: (isVisible: boolean) => void;
  /**
   * Empty if there is no error. Any other text also marks the field as invalid.
   */
  errorMessage: string;
  /**
   * Decides whether the biometric button is shown. The password field is there in both cases.
   */
  biometricVisible: boolean;
  onPasswordChanged: (password: string) => void;
  onUnlockButtonPressed: () => void;
  onForgotPassword: () => void;
  onBiometricButtonPressed: () => void;
}

export function AuthenticationView({
  isPasswordFocus,
  isPasswordVisible,
  setIsPasswordVisible,
  errorMessage,
  biometricVisible,
  onPasswordChanged,
  onUnlockButtonPressed,
  onForgotPassword,
  onBiometricButtonPressed,
}: Props) {
  const { t } = useTranslation();
  return (
    <View style={styles.column}>
      <SheildIconSvg size={72} />
      <Text variant="title" role="heading" testID={PasswordTestIds.unlock_title}>
        {t('screenlock_title')}
      </Text>
      <Text color="text2" style={styles.centred}>
        {t('screenlock_desc')}
      </Text>
      <View style={styles.entry}>
        <PasswordTextInput
          testId={PasswordTestIds.password_validation}
          label={t('securitySettings_title_Password')}
          placeholder={t('securitySettings_title_enterPassword')}
          returnKeyType="done"
          focus={isPasswordFocus}
          isPasswordVisible={isPasswordVisible}
          setIsPasswordVisible={setIsPasswordVisible}
          isInvalid={!!errorMessage}
          onTextChanged={onPasswordChanged}
          onSubmitEditing={onUnlockButtonPressed}
        />
        <ErrorMessageText message={errorMessage} />
        {/* Not beside "Unlock": whoever pressed the wrong one, or pressed again, would press "Erase everything". */}
        <TextButton textKey="passwordValidation_btn_forgotPassword" onClicked={onForgotPassword} />
      </View>
      <BiometricButton visible={biometricVisible} onPress={onBiometricButtonPressed} />
    </View>
  );
}

/**
 * Takes its visibility as a property and returns null when hidden. The name of the phone's
 * biometry is inserted into the button's text.
 */
function BiometricButton({ visible, onPress }: { visible: boolean; onPress: () => void }) {
  const { t } = useTranslation();
  const { biometry } = useBiometryName();
  const buttonStyles = useButtonStyles();
  // Must stay below the hooks. React needs the same hooks in the same order at each rendering,
  // also when "visible" changes.
  if (!visible) return null;
  return (
    <Touchable onPress={onPress} style={buttonStyles.button}>
      <Icon name="fingerprint-pattern" size={24} />
      <Text variant="supportStrong">{t('screenlock_biometric', { biometry })}</Text>
    </Touchable>
  );
}

/**
 * The column centres its children at their own width. The entry stretches instead, so that the
 * password field gets the full width.
 */
const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: space.s },
  centred: { textAlign: 'center' },
  entry: { alignSelf: 'stretch', gap: space.xs, marginTop: space.m },
});

/**
 * Kept apart from the styles above because its background colour comes from the theme.
 */
const useButtonStyles = makeStyles(({ colors }) => ({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    minHeight: height.touch,
    paddingHorizontal: space.m,
    borderRadius: corner.round,
    backgroundColor: colors.surface3,
  },
}));

/*
 * Draws the field for a new password, its error and strength, and below them the field for the
 * repetition with its own error. Entries go out through `editPassword` and `editConfirmPassword`;
 * ratings and messages come back as props, so nothing is judged here. Only the visibility of each
 * field is kept as state.
 */
import { useRef, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { useText } from '@/ui/i18n/useText';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { ErrorMessageText } from '@/ui/input/ErrorMessageText';
import { PasswordTextInput } from '@/ui/input/PasswordTextInput';
import { SetupInputTestIds } from '@/ui/testIds.table';
import { Text } from '@/ui/text/Text';
import { space } from '@/ui/theme/scale';
import { type PasswordStrengthItem, strengthItems } from './passwordStrength';

export interface PasswordViewProps {
  /**
   * Takes the focus when the field first appears, whereas `focusPassword` can also call for it
   * later.
   */
  autoFocusPassword?: boolean;
  focusPassword?: boolean;
  /**
   * Called when the first field is submitted from the keyboard, not whenever it loses the focus.
   */
  onPasswordEndEditing?: () => void;
  passwordStrength?: PasswordStrengthItem;
  editPassword: (password: string) => void;
  editConfirmPassword: (password: string) => void;
  /**
   * Any text but an empty one also marks the field as invalid. The same holds for
   * `notMatchErrorMessage` and the repetition.
   */
  errorMessage?: string;
  notMatchErrorMessage?: string;
  /**
   * Called with true on focus and false on blur. `usePasswordForm` relies on this to hold back
   * messages while somebody types.
   */
  onPasswordInputFocusChanged?: (hasFocus: boolean) => void;
  onRepetitionFocusChanged?: (hasFocus: boolean) => void;
}

/** The fields for a new password and its repetition, with a strength meter. */
export function PasswordView({
  autoFocusPassword = false,
  focusPassword = false,
  onPasswordEndEditing,
  passwordStrength = strengthItems.unknown,
  editPassword,
  editConfirmPassword,
  errorMessage,
  notMatchErrorMessage,
  onPasswordInputFocusChanged,
  onRepetitionFocusChanged,
}: PasswordViewProps) {
  const { t } = useTranslation();
  // The unknown rating has no text key, and the verdict is left out when this text is empty.
  const strength = useText(undefined, passwordStrength.textKey);
  // Submitting the first field moves the focus to the repetition; submitting the repetition blurs
  // it, which lets its owner judge the finished entry.
  const repetition = useRef<TextInput>(null);
  // Kept apart for the two fields, so opening one eye doesn't reveal the other entry.
  const [isPasswordVisible, setIsPasswordVisible] = useState(false);
  const [isRepetitionVisible, setIsRepetitionVisible] = useState(false);
  return (
    <View style={styles.column}>
      <PasswordTextInput
        label={t('setPassword_label_setPassword')}
        testId={SetupInputTestIds.password_text_field}
        placeholder={t('setPassword_con_enterPassword')}
        returnKeyType="next"
        autoFocus={autoFocusPassword}
        focus={focusPassword}
        isPasswordVisible={isPasswordVisible}
        setIsPasswordVisible={setIsPasswordVisible}
        isInvalid={!!errorMessage}
        onTextChanged={editPassword}
        onFocus={() => onPasswordInputFocusChanged?.(true)}
        onBlur={() => onPasswordInputFocusChanged?.(false)}
        onSubmitEditing={() => {
          // The owner is told before the focus moves, and so before the blur of this field is
          // reported.
          onPasswordEndEditing?.();
          repetition.current?.focus();
        }}
      />
      <View style={styles.verdict}>
        <View style={styles.error}>
          <ErrorMessageText message={errorMessage ?? ''} />
        </View>
        {!!strength && (
          <Text variant="support" color="text3">
            {t('setPassword_des_strength')}{' '}
            <Text variant="supportStrong" color={passwordStrength.color}>
              {strength}
            </Text>
          </Text>
        )}
      </View>
      <PasswordTextInput
        inputRef={repetition}
        testId={SetupInputTestIds.confirm_password_text_field}
        placeholder={t('setPassword_con_enterPasswordAgain')}
        returnKeyType="done"
        isPasswordVisible={isRepetitionVisible}
        setIsPasswordVisible={setIsRepetitionVisible}
        isInvalid={!!notMatchErrorMessage}
        onTextChanged={editConfirmPassword}
        onFocus={() => onRepetitionFocusChanged?.(true)}
        onBlur={() => onRepetitionFocusChanged?.(false)}
        onSubmitEditing={() => repetition.current?.blur()}
      />
      <ErrorMessageText message={notMatchErrorMessage ?? ''} />
    </View>
  );
}

/**
 * The error takes all the free width even when it is empty, which keeps the strength at the end of
 * the row.
 */
const styles = StyleSheet.create({
  column: { gap: space.xs },
  verdict: { flexDirection: 'row', paddingEnd: space.xs, marginBottom: space.xs },
  error: { flex: 1 },
});

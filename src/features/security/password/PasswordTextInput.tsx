/*
 * Draws a password field in a frame, with an eye at its end that shows or hides the text. The
 * caller owns the visibility, and gets each change of the text through `onTextChanged`.
 */
import { type RefObject, useEffect, useRef } from 'react';
import { type StyleProp, TextInput, type ViewStyle } from 'react-native';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { InputFrame } from '@/ui/input/InputFrame';
import { Touchable } from '@/ui/touchable/Touchable';

export interface PasswordTextInputProps {
  /**
   * Lets the caller move the focus here or away. Without it the field uses a ref of its own.
   */
  inputRef?: RefObject<TextInput | null>;
  label?: string;
  /**
   * If it is left out, the native field keeps its text itself.
   */
  value?: string;
  placeholder?: string;
  isPasswordVisible: boolean;
  setIsPasswordVisible: (isVisible: boolean) => void;
  onTextChanged: (text: string) => void;
  onSubmitEditing?: () => void;
  onEndEditing?: () => void;
  onFocus?: () => void;
  onBlur?: () => void;
  returnKeyType?: 'next' | 'done';
  autoFocus?: boolean;
  /** Takes the focus when it turns true. */
  focus?: boolean;
  testId?: string;
  style?: StyleProp<ViewStyle>;
}

/** A password, hidden until somebody opens its eye. */
export function PasswordTextInput({
  inputRef,
  label,
  isPasswordVisible,
  setIsPasswordVisible,
  onTextChanged,
  onFocus,
  onBlur,
  focus = false,
  testId,
  style,
  ...rest
}: PasswordTextInputProps) {
  const { t } = useTranslation();
  // Created even if the caller brings a ref, because hooks must run in the same order in each
  // render.
  const own = useRef<TextInput>(null);
  const input = inputRef ?? own;
  useEffect(() => {
    // Turning false doesn't take the focus away again.
    if (focus) input.current?.focus();
  }, [focus, input]);
  // Later props win over earlier ones: those of the frame come first, then the caller's, then the
  // fixed ones that keep the keyboard from correcting or completing a password.
  return (
    <InputFrame
      label={label}
      style={style}
      end={
        <Touchable
          aria-label={t(isPasswordVisible ? 'cmm_hidePassword' : 'cmm_showPassword')}
          hitSlop={10}
          onPress={() => setIsPasswordVisible(!isPasswordVisible)}
        >
          <Icon name={isPasswordVisible ? 'eye' : 'eye-off'} color="text3" />
        </Touchable>
      }
    >
      {frame => (
        <TextInput
          {...frame}
          {...rest}
          ref={input}
          testID={testId}
          secureTextEntry={!isPasswordVisible}
          autoCapitalize="none"
          autoCorrect={false}
          autoComplete="off"
          spellCheck={false}
          onChangeText={onTextChanged}
          onFocus={event => {
            // This handler replaces the one spread from the frame, so it must call that one as
            // well, or the frame would miss the focus.
            frame.onFocus?.(event);
            onFocus?.();
          }}
          onBlur={event => {
            frame.onBlur?.(event);
            onBlur?.();
          }}
        />
      )}
    </InputFrame>
  );
}

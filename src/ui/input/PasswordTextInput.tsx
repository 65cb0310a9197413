import { type RefObject, useEffect, useRef } from 'react';
import { type StyleProp, TextInput, type ViewStyle } from 'react-native';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { Touchable } from '@/ui/touchable/Touchable';
import { InputFrame } from './InputFrame';

export interface PasswordTextInputProps {
  inputRef?: RefObject<TextInput | null>;
  label?: string;
  value?: string;
  placeholder?: string;
  isPasswordVisible: boolean;
  setIsPasswordVisible: (isVisible: boolean) => void;
  onTextChanged: (text: string) => void;
  onSubmitEditing?: () => void;
  onFocus?: () => void;
  onBlur?: () => void;
  returnKeyType?: 'next' | 'done';
  autoFocus?: boolean;
  /** Colours the frame. The parent shows the error message below. */
  isInvalid?: boolean;
  /** Focuses the field when it becomes true. */
  focus?: boolean;
  testId?: string;
  style?: StyleProp<ViewStyle>;
}

/** The field for all secrets. The text is hidden until the user presses the eye icon. */
export function PasswordTextInput({
  inputRef,
  label,
  isPasswordVisible,
  setIsPasswordVisible,
  onTextChanged,
  onFocus,
  onBlur,
  focus = false,
  isInvalid,
  testId,
  style,
  ...rest
}: PasswordTextInputProps) {
  const { t } = useTranslation();
  const own = useRef<TextInput>(null);
  const input = inputRef ?? own;
  useEffect(() => {
    if (focus) input.current?.focus();
  }, [focus, input]);
  return (
    <InputFrame
      label={label}
      style={style}
      isInvalid={isInvalid}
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
          // iPhones only read a placeholder until something is typed.
          aria-label={label ?? rest.placeholder}
          ref={input}
          testID={testId}
          secureTextEntry={!isPasswordVisible}
          // Even while visible, it is a secret: keyboards must not learn or correct it.
          keyboardType={isPasswordVisible ? 'visible-password' : 'default'}
          autoCapitalize="none"
          autoCorrect={false}
          autoComplete="off"
          spellCheck={false}
          onChangeText={onTextChanged}
          onFocus={event => {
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

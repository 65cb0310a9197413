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
  onEndEditing?: () => void;
  onFocus?: () => void;
  onBlur?: () => void;
  returnKeyType?: 'next' | 'done';
  autoFocus?: boolean;
  /** Colours the frame. What is wrong stands below, where its holder has kept the room for it. */
  isInvalid?: boolean;
  /** Takes the focus when it turns true. */
  focus?: boolean;
  testId?: string;
  style?: StyleProp<ViewStyle>;
}

/** The field for every secret that people type, hidden until somebody opens its eye. */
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
          ref={input}
          testID={testId}
          secureTextEntry={!isPasswordVisible}
          // Open to the eye it is still a secret: no keyboard learns it or corrects it.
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

import type { ReactNode, RefObject } from 'react';
import { type StyleProp, TextInput, type TextInputProps, type ViewStyle } from 'react-native';
import { InputFrame } from './InputFrame';

interface Props
  extends Omit<TextInputProps, 'style' | 'editable' | 'onFocus' | 'onBlur' | 'secureTextEntry'> {
  ref?: RefObject<TextInput | null>;
  label?: string;
  error?: string;
  disabled?: boolean;
  end?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A text that people type. Secrets have `PasswordTextInput`. */
export function TextField({ label, error, disabled, end, style, ref, ...rest }: Props) {
  return (
    <InputFrame label={label} error={error} disabled={disabled} end={end} style={style}>
      {input => <TextInput {...input} {...rest} ref={ref} />}
    </InputFrame>
  );
}

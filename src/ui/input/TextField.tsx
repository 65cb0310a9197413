import type { ReactNode, RefObject } from 'react';
import { type StyleProp, TextInput, type TextInputProps, type ViewStyle } from 'react-native';
import { arabicCharacterToNumberString } from '@/utils/amounts';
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

/** A text field. For secrets, use `PasswordTextInput`. */
export function TextField({ label, error, disabled, end, style, ref, onChangeText, ...rest }: Props) {
  const change = (text: string) =>
    onChangeText?.(rest.inputMode === 'numeric' ? arabicCharacterToNumberString(text) : text);
  return (
    <InputFrame label={label} error={error} disabled={disabled} end={end} style={style}>
      {input => <TextInput {...input} {...rest} ref={ref} onChangeText={change} />}
    </InputFrame>
  );
}

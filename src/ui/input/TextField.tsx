import type { ReactNode, RefObject } from 'react';
import { type StyleProp, TextInput, type TextInputProps, type ViewStyle } from 'react-native';
import { arabicCharacterToNumberString } from '@/utils/amounts';
import { InputFrame } from './InputFrame';

const LINE_HEIGHT = 20;
const PADDING = 24;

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
  // On phones, `numberOfLines` only limits the height.
  const space = { minHeight: (rest.numberOfLines ?? 1) * LINE_HEIGHT + PADDING };
  const change = (text: string) =>
    onChangeText?.(rest.inputMode === 'numeric' ? arabicCharacterToNumberString(text) : text);
  return (
    <InputFrame label={label} error={error} disabled={disabled} end={end} style={style}>
      {input => (
        <TextInput {...input} {...rest} ref={ref} style={[input.style, space]} onChangeText={change} />
      )}
    </InputFrame>
  );
}

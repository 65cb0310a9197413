/*
 * Puts a text input into an `InputFrame`, which supplies colours, label and focus handlers. The
 * caller's own props are spread after the frame's and win over them.
 */
import type { ReactNode, RefObject } from 'react';
import { type StyleProp, TextInput, type TextInputProps, type ViewStyle } from 'react-native';
import { arabicCharacterToNumberString } from '@/utils/amounts';
import { InputFrame } from './InputFrame';

/**
 * With the padding of 12 above and below from `InputFrame`, one line gives 20 + 24 = 44 and three
 * give 84.
 */
const LINE_HEIGHT = 20;
const PADDING = 24;

/** Browsers have no `onEndEditing`, so use `onBlur`. */
interface Props
  extends Omit<TextInputProps, 'style' | 'editable' | 'onFocus' | 'onEndEditing' | 'secureTextEntry'> {
  ref?: RefObject<TextInput | null>;
  label?: string;
  error?: string;
  disabled?: boolean;
  end?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A text field. For secrets, use `PasswordTextInput`. */
export function TextField({ label, error, disabled, end, style, ref, onChangeText, onBlur, ...rest }: Props) {
  // On phones, `numberOfLines` only limits the height.
  const space = { minHeight: (rest.numberOfLines ?? 1) * LINE_HEIGHT + PADDING };
  const change = (text: string) =>
    onChangeText?.(rest.inputMode === 'numeric' ? arabicCharacterToNumberString(text) : text);
  return (
    <InputFrame label={label} error={error} disabled={disabled} end={end} style={style}>
      {input => (
        <TextInput
          {...input}
          {...rest}
          ref={ref}
          style={[input.style, space]}
          onChangeText={change}
          onBlur={event => {
            // This handler replaces the frame's, so it has to call it: otherwise the frame would
            // stay highlighted after the focus has gone.
            input.onBlur?.(event);
            onBlur?.(event);
          }}
        />
      )}
    </InputFrame>
  );
}

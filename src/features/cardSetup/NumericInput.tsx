/*
 * A controlled field for passwords and codes that reports nothing but digits. It keeps no text
 * itself: every change goes through `onChange`, and the owner passes the result back as `value`.
 */
import { type StyleProp, TextInput, type TextStyle } from 'react-native';
import { InputFrame } from '@/ui/input/InputFrame';
import { digitsOf } from '@/utils/amounts';

/**
 * Applied after the digits have been picked out: `12 34-567890123` holds thirteen of them and
 * becomes `1234567890`.
 */
const MOST_DIGITS = 10;

interface Props {
  label: string;
  value: string;
  onChange: (digits: string) => void;
  errorMessage?: string | undefined;
  disabled?: boolean;
  autoFocus?: boolean;
  inputStyle?: StyleProp<TextStyle>;
  testID?: string;
}

/** Takes up to ten digits. Cleared on focus. */
export function NumericInput({
  label,
  value,
  onChange,
  errorMessage,
  disabled,
  autoFocus = true,
  inputStyle,
  testID,
}: Props) {
  // With `autoFocus` left on, the field is focused when it appears and so reports an empty value
  // right away.
  return (
    <InputFrame label={label} error={errorMessage ?? ''} disabled={disabled}>
      {input => (
        <TextInput
          {...input}
          testID={testID}
          value={value}
          onChangeText={text => onChange(digitsOf(text).slice(0, MOST_DIGITS))}
          onFocus={event => {
            // This handler replaces the one spread from `input`, so the frame's own has to be
            // called here or it would miss the focus.
            input.onFocus?.(event);
            onChange('');
          }}
          // No `maxLength`: pasted text may contain separators, which are removed first.
          inputMode="numeric"
          returnKeyType="done"
          autoComplete="off"
          autoFocus={autoFocus}
          style={[input.style, inputStyle]}
        />
      )}
    </InputFrame>
  );
}

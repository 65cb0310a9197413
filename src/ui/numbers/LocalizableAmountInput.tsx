import { TextInput, type TextInputProps } from 'react-native';
import { isDecimalPointRepeat, localStringToNumber, stringToLocal } from './localNumbers';

/** Such as 1e-7 or a date: leaving out the letters would make another amount of it. */
const LETTERS_IN_NUMBER = /\d\s*\p{L}.*\d/u;

/**
 * A text input for amounts: it holds a plain decimal text, and people see and type it in their own format. An edit
 * with a second decimal point is dropped.
 */
export function LocalizableAmountInput({ value, onChangeText, ...rest }: TextInputProps) {
  return (
    <TextInput
      {...rest}
      allowFontScaling={false}
      value={value === undefined ? undefined : stringToLocal(value)}
      onChangeText={text => {
        if (isDecimalPointRepeat(text) || LETTERS_IN_NUMBER.test(text)) return;
        onChangeText?.(localStringToNumber(text));
      }}
    />
  );
}

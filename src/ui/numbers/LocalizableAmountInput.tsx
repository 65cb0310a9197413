import { TextInput, type TextInputProps } from 'react-native';
import { readAmountText, stringToLocal } from './localNumbers';

/** Whether an edit put one character in, or none: a finger on a key, not a text from elsewhere. */
function isKeystroke(before: string, after: string): boolean {
  let start = 0;
  while (start < before.length && before[start] === after[start]) start += 1;
  let end = 0;
  const shorter = Math.min(before.length, after.length) - start;
  while (end < shorter && before.at(-1 - end) === after.at(-1 - end)) end += 1;
  return after.length - start - end <= 1;
}

/**
 * A text input for amounts: it holds a plain decimal text, and people see and type it in their own format. An edit
 * after which nobody could tell the amount is dropped.
 */
export function LocalizableAmountInput({ value, onChangeText, ...rest }: TextInputProps) {
  const shown = value === undefined ? undefined : stringToLocal(value);
  return (
    <TextInput
      {...rest}
      allowFontScaling={false}
      value={shown}
      onChangeText={text => {
        const amount = readAmountText(text, isKeystroke(shown ?? '', text));
        if (amount !== undefined) onChangeText?.(amount);
      }}
    />
  );
}

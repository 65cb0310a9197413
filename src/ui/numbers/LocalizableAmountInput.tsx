import { useRef } from 'react';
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
export function LocalizableAmountInput({ value = '', onChangeText, ...rest }: TextInputProps) {
  const shown = stringToLocal(value);
  // The keys since the field was empty, whatever it shows for them, and the values that they made.
  const typed = useRef<{ keys: string; values: readonly string[] }>(undefined);
  const change = (text: string) => {
    const before = value && (typed.current?.values.includes(value) ? typed.current.keys : undefined);
    const isAppended = text.length === shown.length + 1 && text.startsWith(shown);
    const keys = isAppended && before !== undefined ? before + text.at(-1) : undefined;
    // "1,000" is one until a point follows: then it was a thousand, as in a text that is pasted.
    const amount = readAmountText(text, isKeystroke(shown, text)) ?? (keys && readAmountText(keys));
    typed.current = keys === undefined ? undefined : { keys, values: [value, amount ?? value] };
    if (amount !== undefined) onChangeText?.(amount);
  };
  return <TextInput {...rest} allowFontScaling={false} value={shown} onChangeText={change} />;
}

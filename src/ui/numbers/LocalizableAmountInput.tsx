import { useRef, useState } from 'react';
import { TextInput, type TextInputProps } from 'react-native';
import { readAmountText, stringToLocal } from './localNumbers';

/** Whether an edit has added at most one character, so that it was typed and not pasted. */
function isKeystroke(before: string, after: string): boolean {
  let start = 0;
  while (start < before.length && before[start] === after[start]) start += 1;
  let end = 0;
  const shorter = Math.min(before.length, after.length) - start;
  while (end < shorter && before.at(-1 - end) === after.at(-1 - end)) end += 1;
  return after.length - start - end <= 1;
}

/** With one zero before the point, and no others in front: ".5" would be read as 5. */
const toAmount = (text: string): string => text.replace(/^0+(?=\d)/, '').replace(/^\./, '0.');

/**
 * An input for amounts. Its value is a decimal string, but users see and type their own format. Ambiguous
 * edits are ignored.
 */
export function LocalizableAmountInput({ value = '', onChangeText, ...rest }: TextInputProps) {
  // What is left after a deletion: who turns 100 into 200 has "00" in between, and still needs both zeros.
  const [remainder, setRemainder] = useState('');
  const shown = stringToLocal(remainder && toAmount(remainder) === value ? remainder : value);
  // All characters typed since the field was empty, and the values that they produced.
  const typed = useRef<{ keys: string; values: readonly string[] }>(undefined);
  const change = (text: string) => {
    const before = value && (typed.current?.values.includes(value) ? typed.current.keys : undefined);
    const isAppended = text.length === shown.length + 1 && text.startsWith(shown);
    const keys = isAppended && before !== undefined ? before + text.at(-1) : undefined;
    // "1,000" is read as one until a point follows: then the comma was a thousands separator.
    const signed = readAmountText(text, isKeystroke(shown, text)) ?? (keys && readAmountText(keys));
    // A copied "-5" is what somebody has paid.
    const read = signed?.replace('-', '');
    const amount = read && toAmount(read);
    setRemainder(read && text.length < shown.length ? read : '');
    typed.current = keys === undefined ? undefined : { keys, values: [value, amount ?? value] };
    if (amount !== undefined) onChangeText?.(amount);
  };
  return <TextInput {...rest} allowFontScaling={false} value={shown} onChangeText={change} />;
}

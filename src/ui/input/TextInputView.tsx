/*
 * Connects a `TextField` to a form that keeps its values by field name: each change is reported
 * with `field`, which is also the test ID. The parent holds the value.
 */
import { type RefObject, useEffect, useRef } from 'react';
import type { TextInput } from 'react-native';
import type { TextKey } from '@/ui/i18n/translations';
import { useText } from '@/ui/i18n/useText';
import { TextField } from './TextField';

interface Props<Field extends string> {
  titleKey: TextKey;
  /** The name of the field in its form. */
  field: Field;
  value?: string;
  isEditable?: boolean;
  /** Receives the function that focuses the input. */
  focusRef?: RefObject<(() => void) | undefined>;
  onTextChange?: (text: string, field: Field) => void;
}

export function TextInputView<Field extends string>({
  titleKey,
  field,
  value = '',
  isEditable = true,
  focusRef,
  onTextChange,
}: Props<Field>) {
  const input = useRef<TextInput>(null);
  // The function looks up the input only when called, so it doesn't keep an old one. Before this
  // effect has run, the parent's ref is still unset.
  useEffect(() => {
    if (focusRef) focusRef.current = () => input.current?.focus();
  }, [focusRef]);
  return (
    <TextField
      ref={input}
      label={useText(undefined, titleKey)}
      value={value}
      disabled={!isEditable}
      testID={field}
      autoCorrect={false}
      autoCapitalize="none"
      onChangeText={text => onTextChange?.(text, field)}
    />
  );
}

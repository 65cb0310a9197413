import { type RefObject, use, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { LocalizableAmountInput } from '@/ui/numbers/LocalizableAmountInput';
import { SetupInputTestIds } from '@/ui/testIds.table';
import { noOutline } from '@/ui/theme/noOutline';
import { face, tabular } from '@/ui/theme/scale';
import { textEnd } from '@/ui/theme/textEnd';
import { useTheme } from '@/ui/theme/useTheme';
import { InvalidContext } from './invalidContext';

interface Props {
  /** A decimal string. Users see and type it in their own format. */
  amount: string;
  setAmount?: (amount: string) => void;
  isEditable?: boolean;
  /** Receives a function that scrolls a long amount back to its beginning. */
  resetSelectionRef?: RefObject<(() => void) | undefined>;
  /** For screen readers. */
  label?: string;
  /** 22 if there is enough space. */
  fontSize?: number;
  /** For the frame around it, which shows the focus. */
  onFocusChange?: (isFocused: boolean) => void;
}

/** The large amount at the end of a row. */
export function AmountInput({
  amount,
  setAmount,
  isEditable = true,
  resetSelectionRef,
  label,
  fontSize = 22,
  onFocusChange,
}: Props) {
  const { colors } = useTheme();
  const [selection, setSelection] = useState<{ start: number; end: number }>();
  useEffect(() => {
    if (resetSelectionRef) resetSelectionRef.current = () => setSelection({ start: 0, end: 0 });
  }, [resetSelectionRef]);
  return (
    <LocalizableAmountInput
      value={amount}
      onChangeText={setAmount}
      editable={isEditable}
      selection={selection}
      // Only set the selection once. Afterwards, the user can move it.
      onSelectionChange={() => setSelection(undefined)}
      onFocus={() => onFocusChange?.(true)}
      onBlur={() => onFocusChange?.(false)}
      inputMode="decimal"
      returnKeyType="done"
      placeholder="0"
      placeholderTextColor={colors.text4}
      selectionColor={colors.highlight}
      aria-label={label}
      aria-invalid={use(InvalidContext)}
      testID={SetupInputTestIds.amount_text_input}
      style={[styles.input, { color: colors.text1, textAlign: textEnd(), fontSize }]}
    />
  );
}

const styles = StyleSheet.create({
  input: {
    ...face.semibold,
    ...tabular,
    flex: 1,
    minWidth: 0,
    minHeight: 44,
    paddingVertical: 0,
    ...noOutline,
  },
});

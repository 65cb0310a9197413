/*
 * Puts a decimal input into a labelled frame, with an optional unit at its end. The frame passes
 * its own input props to the child function, and the text itself is held by the parent.
 */
import { InputFrame } from '@/ui/input/InputFrame';
import { LocalizableAmountInput } from '@/ui/numbers/LocalizableAmountInput';
import { Text } from '@/ui/text/Text';
import { tabular } from '@/ui/theme/scale';

interface Props {
  label: string;
  text: string;
  setText: (text: string) => void;
  onFocus?: () => void;
  onBlur?: () => void;
  unit?: string;
}

/** A field for one value of a fee. */
export function GasInput({ label, text, setText, onFocus, onBlur, unit }: Props) {
  // An empty unit becomes false, because React Native can't render a bare string outside a text.
  const end = !!unit && <Text color="text3">{unit}</Text>;
  return (
    <InputFrame label={label} end={end}>
      {input => (
        <LocalizableAmountInput
          {...input}
          style={[input.style, tabular]}
          value={text}
          onChangeText={setText}
          onFocus={event => {
            // These handlers replace the ones spread from `input`, so the frame's own must be
            // called here, or it wouldn't learn about the focus.
            input.onFocus?.(event);
            onFocus?.();
          }}
          onBlur={event => {
            input.onBlur?.(event);
            onBlur?.();
          }}
          inputMode="decimal"
          returnKeyType="done"
        />
      )}
    </InputFrame>
  );
}

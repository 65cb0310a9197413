import { Text } from '@/ui/text/Text';
import { corner, face } from '@/ui/theme/scale';
import { useTheme } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';

interface Props {
  count?: number;
  /** The maximum number of digits. Higher counts end with a plus sign. */
  digit?: number;
  onPress?: () => void;
}

/** The text and size of a counter. Longer texts get a smaller font. */
export function layOutCount(count: number, digit: number) {
  const largest = 10 ** digit - 1;
  const text = count <= 0 ? '+' : count > largest ? `${largest}+` : String(count);
  const side = 20 + (digit - 1) * 4;
  const size = side * 0.6;
  if (count === 0) return { text, side, fontSize: size, lineHeight: size };
  if (count <= 9) return { text, side, fontSize: size, lineHeight: size * 1.1 };
  const steps = Math.min(Math.floor(Math.log10(count)), digit);
  return { text, side, fontSize: size * 0.7 ** steps, lineHeight: size * 0.8 ** steps };
}

/** Shows a count, or a plus sign if it is zero. */
export function CountButton({ count = 0, digit = 1, onPress }: Props) {
  const { colors } = useTheme();
  const { text, side, fontSize, lineHeight } = layOutCount(count, digit);
  return (
    <Touchable
      // In browsers, the touch area starts inside the border.
      hitSlop={Math.max(10, (48 - side) / 2)}
      onPress={onPress}
      style={{
        width: side,
        height: side,
        alignItems: 'center',
        justifyContent: 'center',
        borderWidth: 2,
        borderRadius: corner.tick,
        borderColor: colors.text1,
      }}
    >
      <Text style={{ ...face.bold, fontSize, lineHeight }}>{text}</Text>
    </Touchable>
  );
}

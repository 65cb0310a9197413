import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { isLaidOutRightToLeft } from '@/platform/locale';
import { Text } from '@/ui/text/Text';
import { formatSubscriptZeroNumber } from './formatSubscriptZeroNumber';

interface Props {
  value: string | number | undefined;
  prefix?: string;
  /** For screen readers, if there are other amounts nearby. */
  label?: string;
  textStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A price. Three or more zeros after the decimal point are replaced by their count in small type. */
export function SubscriptZeroNumberText({ value, prefix = '', label, textStyle, containerStyle }: Props) {
  const { head, zeroCount, significand, plainText } = formatSubscriptZeroNumber(value);
  const spoken = (number: string) => (label ? `${label} ` : '') + prefix + number;
  if (zeroCount === undefined) {
    return (
      <Text
        numeric
        aria-label={label && spoken(head)}
        style={[textStyle, containerStyle as StyleProp<TextStyle>]}
      >
        {prefix + head}
      </Text>
    );
  }
  const size = StyleSheet.flatten(textStyle)?.fontSize ?? 14;
  const small: TextStyle = { fontSize: Math.round(size * 0.7), transform: [{ translateY: size * 0.2 }] };
  return (
    <View
      accessible
      role="img"
      aria-label={spoken(plainText)}
      style={[styles.row, isLaidOutRightToLeft() && styles.turned, containerStyle]}
    >
      <Text numeric style={[{ fontSize: size }, textStyle]}>
        {prefix + head}
      </Text>
      <Text numeric style={[textStyle, small]}>
        {zeroCount}
      </Text>
      <Text numeric style={[{ fontSize: size }, textStyle]}>
        {significand}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'baseline', flexWrap: 'wrap', flexShrink: 1 },
  // Numbers are written from left to right in all languages.
  turned: { flexDirection: 'row-reverse', justifyContent: 'flex-end' },
});

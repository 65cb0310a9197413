import { StyleSheet, View } from 'react-native';
import { leftToRight } from '@/ui/theme/leftToRight';
import { Text, type TextProps } from './Text';

interface Props extends Pick<TextProps, 'variant' | 'color' | 'style'> {
  /** "0x9858Ef…aEda94" */
  text: string;
}

/** A line that was shortened in the middle. Where room is short, more of the middle goes: people know its ends. */
export function EndsText({ text, style, ...rest }: Props) {
  const end = text.lastIndexOf('…') + 1;
  return (
    <View style={styles.line}>
      <View style={[styles.line, end > 0 && leftToRight]}>
        <Text {...rest} numberOfLines={1} style={[style, styles.start]}>
          {text.slice(0, end || undefined)}
        </Text>
        {end > 0 && (
          <Text {...rest} numberOfLines={1} style={[style, styles.end]}>
            {text.slice(end)}
          </Text>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  /** As wide as its text, at the start of what it stands in. */
  line: { flexDirection: 'row', flexShrink: 1, minWidth: 0 },
  start: { flexShrink: 1 },
  end: { flexShrink: 0 },
});

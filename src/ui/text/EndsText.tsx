import { StyleSheet, View } from 'react-native';
import { leftToRight } from '@/ui/theme/leftToRight';
import { Text, type TextProps } from './Text';

interface Props extends Pick<TextProps, 'variant' | 'color' | 'style'> {
  /** "0x9858Ef…aEda94", also with words before and after it: "From 0x9858…da94". */
  text: string;
}

const SHORTENED = /^(.*?)([\w:]+…)(\w+)(.*)$/;

/** What stands in a box of its own needs no direction marks, and loses a space at its edge. */
const toWords = (text = '') => text.replace(/[\u2066-\u2069]/g, '').replace(/^ | $/g, '\u00a0');

/** A line that was shortened in the middle. Where room is short, more of the middle goes: people know its ends. */
export function EndsText({ text, style, ...rest }: Props) {
  const [, before, start = text, end, after] = SHORTENED.exec(text) ?? [];
  const part = (words: string | undefined, place: keyof typeof styles) =>
    !!words && (
      <Text {...rest} numberOfLines={1} style={[style, styles[place]]}>
        {words}
      </Text>
    );
  return (
    <View style={styles.line}>
      {part(toWords(before), 'whole')}
      <View style={[styles.line, !!end && leftToRight]}>
        {part(start, 'shrinking')}
        {part(end, 'whole')}
      </View>
      {part(toWords(after), 'whole')}
    </View>
  );
}

const styles = StyleSheet.create({
  /** As wide as its text, at the start of what it stands in. */
  line: { flexDirection: 'row', flexShrink: 1, minWidth: 0 },
  shrinking: { flexShrink: 1 },
  whole: { flexShrink: 0 },
});

import { StyleSheet, View } from 'react-native';
import { leftToRight } from '@/ui/theme/leftToRight';
import { Text, type TextProps } from './Text';

interface Props extends Pick<TextProps, 'variant' | 'color' | 'style'> {
  /** For example "0x9858Ef…aEda94", also inside a text: "From 0x9858…da94". */
  text: string;
}

const SHORTENED = /^(.*?)([\w:]+…)(\w+)(.*)$/;

/** The words with the space before and after them. Each part gets its own view, where direction marks are useless. */
function splitEdges(text = ''): string[] {
  const [, before = '', words = '', after = ''] =
    /^( ?)(.*?)( ?)$/.exec(text.replace(/[\u2066-\u2069]/g, '')) ?? [];
  return [before, words, after];
}

/** A text with a shortened address. If space is short, its middle is reduced: users know the ends. */
export function EndsText({ text, style, ...rest }: Props) {
  const [, before, start = text, end, after] = SHORTENED.exec(text) ?? [];
  const part = (words: string | undefined, place: keyof typeof styles) =>
    !!words && (
      <Text {...rest} numberOfLines={1} style={[style, styles[place]]}>
        {words}
      </Text>
    );
  // At the end of English words on an Arabic page, a space would move to their other side.
  const around = (words: string | undefined) => {
    const [opening, inner, closing] = splitEdges(words);
    return (
      <>
        {part(opening && '\u00a0', 'whole')}
        {part(inner, 'whole')}
        {part(closing && '\u00a0', 'whole')}
      </>
    );
  };
  return (
    <View style={styles.line}>
      {around(before)}
      <View style={[styles.line, !!end && leftToRight]}>
        {part(start, end ? 'beginning' : 'shrinking')}
        {part(end, 'whole')}
      </View>
      {around(after)}
    </View>
  );
}

const styles = StyleSheet.create({
  /** As wide as its text. */
  line: { flexDirection: 'row', flexShrink: 1, minWidth: 0 },
  shrinking: { flexShrink: 1 },
  /** The layout's direction isn't that of its texts on iPhones: in Arabic, "…" could come first. */
  beginning: { flexShrink: 1, writingDirection: 'ltr' },
  whole: { flexShrink: 0 },
});

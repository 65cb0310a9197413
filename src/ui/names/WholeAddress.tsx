import { StyleSheet, useWindowDimensions } from 'react-native';
import { Text } from '@/ui/text/Text';
import { TextContent } from '@/ui/text/TextContent';
import { countLines, estimateWidth } from '@/ui/text/textWidth';
import { edge, face, textStyle } from '@/ui/theme/scale';
import { prefixOf } from './shortenAddress';

/** People compare the ends. */
const END = 6;

/** Lines of one length, with room for letters that are wider than the rest. */
const SPARE = 1.08;

interface Props {
  text: string;
  variant?: 'body' | 'support';
  /** Stands alone in the middle of its line, in lines of one length. */
  isCentred?: boolean;
}

/** An address or an ID, all of it. */
export function WholeAddress({ text, variant = 'support', isCentred = false }: Props) {
  const room = useWindowDimensions().width - 2 * edge.text;
  const { fontSize } = textStyle[variant];
  const lines = countLines(text, fontSize, room);
  const width = lines > 1 ? Math.min(room, (estimateWidth(text, fontSize) / lines) * SPARE) : room;
  const start = prefixOf(text).length;
  return (
    <TextContent
      variant={variant}
      color="text2"
      text={text}
      style={[styles.text, isCentred && [styles.centred, { width }]]}
    >
      {text.slice(0, start)}
      <Text variant={variant} style={styles.end}>
        {text.slice(start, start + END)}
      </Text>
      {text.slice(start + END, -END)}
      <Text variant={variant} style={styles.end}>
        {text.slice(Math.max(start + END, text.length - END))}
      </Text>
    </TextContent>
  );
}

const styles = StyleSheet.create({
  text: { writingDirection: 'ltr' },
  centred: { alignSelf: 'center', textAlign: 'center' },
  end: face.bold,
});

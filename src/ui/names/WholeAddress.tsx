import { StyleSheet, useWindowDimensions } from 'react-native';
import { Text } from '@/ui/text/Text';
import { TextContent } from '@/ui/text/TextContent';
import { countLines, estimateWidth } from '@/ui/text/textWidth';
import { edge, face, textStyle } from '@/ui/theme/scale';
import { prefixOf } from './shortenAddress';

/** The number of highlighted characters at each end, which users compare. */
const END = 6;

/** Extra space for lines with many wide letters. */
const SPARE = 1.08;

interface Props {
  text: string;
  variant?: 'body' | 'support';
  /** Centres the text and splits it into lines of equal length. */
  isCentred?: boolean;
}

/** An address or ID that is never shortened. */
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

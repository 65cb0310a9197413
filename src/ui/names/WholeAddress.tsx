import { StyleSheet, useWindowDimensions } from 'react-native';
import { isLaidOutRightToLeft } from '@/platform/locale';
import { Text } from '@/ui/text/Text';
import { TextContent } from '@/ui/text/TextContent';
import { estimateWidth } from '@/ui/text/textWidth';
import { edge, face, space, textStyle } from '@/ui/theme/scale';
import { gapBefore, toAddressLines, toGroups } from './addressGroups';
import { prefixOf } from './shortenAddress';

/** The number of highlighted groups at each end, which users compare. */
const END = 2;

/** For the bold ends, and lines with many wide letters. */
const SPARE = 1.06;

/** The margins and the padding of a card. */
const BESIDE_CARD = 2 * (edge.card + space.m);

interface Props {
  text: string;
  variant?: 'body' | 'support';
  isCentred?: boolean;
  /** The part of the screen's width that isn't available for it. */
  beside?: number;
}

/** The font size at which no line of an address breaks. */
export function useAddressSize(text: string, variant: 'body' | 'support', beside = BESIDE_CARD) {
  const room = useWindowDimensions().width - beside;
  const { fontSize, lineHeight } = textStyle[variant];
  const width = SPARE * Math.max(...toAddressLines(text).map(line => estimateWidth(line, fontSize)));
  return { fontSize: Math.min(fontSize, Math.floor((fontSize * room) / width)), lineHeight };
}

/**
 * An address or ID that is never shortened. It breaks alike everywhere, so that people can compare two of them line by line.
 * What is copied has no blanks.
 */
export function WholeAddress({ text, variant = 'support', isCentred = false, beside }: Props) {
  const size = useAddressSize(text, variant, beside);
  const groups = toGroups(text).map((group, index) => gapBefore(index) + group);
  // All addresses of a chain begin with it.
  const start = groups[0] === prefixOf(text) ? 1 : 0;
  const end = Math.max(start + END, groups.length - END);
  const join = (from: number, to?: number) => groups.slice(from, to).join('');
  return (
    <TextContent
      variant={variant}
      color="text2"
      text={text}
      style={[styles.text, isLaidOutRightToLeft() && styles.mirrored, size, isCentred && styles.centred]}
    >
      {join(0, start)}
      <Text style={styles.end}>{join(start, start + END)}</Text>
      {join(start + END, end)}
      <Text style={styles.end}>{join(end)}</Text>
    </TextContent>
  );
}

const styles = StyleSheet.create({
  // Its groups stand below each other, also at the right edge.
  text: { writingDirection: 'ltr', alignSelf: 'flex-start' },
  // Phones swap the two sides.
  mirrored: { textAlign: 'right' },
  centred: { alignSelf: 'center', textAlign: 'center' },
  end: face.bold,
});

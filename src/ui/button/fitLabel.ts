import type { TextStyle } from 'react-native';
import { keepWhole } from '@/ui/text/Text';
import { estimateWidth } from '@/ui/text/textWidth';

interface Room {
  width: number;
  height: number;
}

const [LARGEST, SMALLEST, STEP] = [16, 8, 0.5];
/** Rather than in smaller letters, an amount is parted from its unit. */
const SMALL = 11;
/** For letters that are wider than estimated. */
const SPARE = 1.06;

interface Fitted {
  text: string;
  style: TextStyle;
}

function fitWords(words: readonly string[], { width, height }: Room, smallest: number): Fitted | undefined {
  for (let fontSize = LARGEST; fontSize >= smallest; fontSize -= STEP) {
    const isTooWide = (line: string) => estimateWidth(line, fontSize) * SPARE > width;
    const lines: string[] = [];
    for (const word of words) {
      const longer = `${lines.at(-1)} ${word}`;
      if (lines.length && !isTooWide(longer)) lines[lines.length - 1] = longer;
      else lines.push(word);
    }
    const lineHeight = Math.ceil(fontSize * 1.3);
    if (!lines.some(isTooWide) && lines.length * lineHeight <= height)
      return { text: lines.join('\n'), style: { fontSize, lineHeight } };
  }
  return undefined;
}

/** The lines and the size at which a label fits on a button. An amount can have 18 decimals, and no number is cut. */
export const fitLabel = (label: string, room: Room): Fitted =>
  fitWords(keepWhole(label).split(' '), room, SMALL) ??
  fitWords(label.split(' '), room, SMALLEST) ?? { text: label, style: { fontSize: SMALLEST } };

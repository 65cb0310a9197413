import { useWindowDimensions } from 'react-native';
import { estimateWidth } from '@/ui/text/textWidth';

/** Digits of one width are wider than most letters. */
const SPARE = 1.12;

/**
 * A number is never cut between its digits: one that is too long for its line is set smaller, as a whole. `beside` is
 * what the line leaves of the screen's width. Other things than the number may still take a line of their own.
 */
export function useFittingSize(
  text: string,
  { fontSize, lineHeight }: { fontSize: number; lineHeight: number },
  beside: number,
) {
  const room = useWindowDimensions().width - beside;
  const scale = room / (estimateWidth(text, fontSize) * SPARE);
  return scale < 1 && { fontSize: Math.floor(fontSize * scale), lineHeight: Math.ceil(lineHeight * scale) };
}

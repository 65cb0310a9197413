import { useWindowDimensions } from 'react-native';
import { estimateAmountWidth } from '@/ui/text/textWidth';
import { edge, space, textStyle } from '@/ui/theme/scale';

/**
 * Reduces the font size of a long number, so that it is never cut off. `beside` is the part of the screen's
 * width that isn't available for it. Other texts can wrap instead.
 */
export function useFittingSize(
  text: string,
  { fontSize, lineHeight }: { fontSize: number; lineHeight: number },
  beside: number,
) {
  const room = useWindowDimensions().width - beside;
  const scale = room / estimateAmountWidth(text, fontSize);
  return scale < 1 && { fontSize: Math.floor(fontSize * scale), lineHeight: Math.ceil(lineHeight * scale) };
}

/** The edges of a coin's row, its icon, and a short name. */
const BESIDE_VALUE = 2 * edge.text + 40 + 2 * space.s + 60;

/** For the value at the end of a coin's row. */
export const useCoinValueSize = (text: string) => useFittingSize(text, textStyle.bodyStrong, BESIDE_VALUE);

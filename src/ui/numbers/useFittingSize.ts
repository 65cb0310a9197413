import { useWindowDimensions } from 'react-native';
import { estimateAmountWidth, estimateWidth } from '@/ui/text/textWidth';
import { edge, space, textStyle } from '@/ui/theme/scale';
import { readDecimal } from '@/utils/amounts';
import { getDisplayFiatAmountText } from './localNumbers';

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

/** The edges of a coin's row, and its icon. */
const BESIDE_TEXTS = 2 * edge.text + 40 + 2 * space.s;
const SHORT_NAME = 60;
/** Smaller values need their decimals. */
const LARGE_VALUE = 100_000;

/**
 * The value at the end of a coin's row, and its font size. A large one loses its decimals before the coin's name is cut,
 * which happens in currencies such as the rupiah.
 */
export function useCoinValue(amount: string | undefined, fiatSymbol: string, name: string) {
  const { fontSize } = textStyle.bodyStrong;
  const room = useWindowDimensions().width - BESIDE_TEXTS;
  const exact = getDisplayFiatAmountText(amount, fiatSymbol);
  const isTight = estimateWidth(name, fontSize) + estimateAmountWidth(exact, fontSize) > room;
  const text =
    isTight && readDecimal(amount)?.gte(LARGE_VALUE)
      ? getDisplayFiatAmountText(amount, fiatSymbol, 0)
      : exact;
  return { text, size: useFittingSize(text, textStyle.bodyStrong, BESIDE_TEXTS + SHORT_NAME) };
}

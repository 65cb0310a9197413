/*
 * Passes a yield through `getFormattedAPY`, then localizes the result only if `readDecimal` can
 * read it; other text is returned unchanged.
 */
import { getFormattedAPY } from '@/services/staking/formattedApy';
import { readDecimal } from '@/utils/amounts';
import { stringToLocalForDisplay } from './localNumbers';

/** Formats a yield, without the percent sign. */
export function toShownApy(apy: string | undefined): string {
  const text = getFormattedAPY(apy);
  return readDecimal(text) ? stringToLocalForDisplay(text) : text;
}

import { getFormattedAPY } from '@/services/staking/formattedApy';
import { readDecimal } from '@/utils/amounts';
import { stringToLocalForDisplay } from './localNumbers';

/** A yield as people read it, without its sign for percent. */
export function toShownApy(apy: string | undefined): string {
  const text = getFormattedAPY(apy);
  return readDecimal(text) ? stringToLocalForDisplay(text) : text;
}

import { isLaidOutRightToLeft } from '@/platform/locale';

/**
 * How many pages from the left edge the page with that index begins; and, the other way round, the index of the page
 * that begins there. Where people read from the right, the first page is the rightmost.
 */
export function pagePlace(index: number, count: number): number {
  return isLaidOutRightToLeft() ? count - 1 - index : index;
}

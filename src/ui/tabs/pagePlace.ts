import { isLaidOutRightToLeft } from '@/platform/locale';

/**
 * The number of pages between the left edge and the page with this index, or the reverse. In right-to-left
 * languages, the first page is on the right.
 */
export function pagePlace(index: number, count: number): number {
  return isLaidOutRightToLeft() ? count - 1 - index : index;
}

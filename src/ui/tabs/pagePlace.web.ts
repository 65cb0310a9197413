import { isLaidOutRightToLeft } from '@/platform/locale';

/** Browsers start at the right in right-to-left languages, with negative positions. */
export function pagePlace(index: number, _count: number): number {
  return isLaidOutRightToLeft() ? 0 - index : index;
}

import { isLaidOutRightToLeft } from '@/platform/locale';

/** Browsers count from where the reading starts, and to the left they count below zero. */
export function pagePlace(index: number, _count: number): number {
  return isLaidOutRightToLeft() ? 0 - index : index;
}

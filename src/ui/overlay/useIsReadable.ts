import { use } from 'react';
import { useIsLongerThan } from '@/ui/hooks/useIsLongerThan';
import { SECOND } from '@/utils/time';
import { CoveredContext } from './coveredContext';

/**
 * Whether a question has been in sight long enough to say yes to it. If nothing seems to happen, people press again after a
 * while, and that press must not fall on what has just appeared.
 */
export const useIsReadable = (isShown = true): boolean =>
  useIsLongerThan(SECOND / 2, !use(CoveredContext) && isShown);

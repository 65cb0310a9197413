import { isLaidOutRightToLeft } from '@/platform/locale';

/** The `textAlign` of an input whose text stands at the end of its line. */
export const textEnd = () => (isLaidOutRightToLeft() ? 'left' : 'right');

import { isLaidOutRightToLeft } from '@/platform/locale';

/** The `textAlign` for an input whose text is at the end of the line. */
export const textEnd = () => (isLaidOutRightToLeft() ? 'left' : 'right');

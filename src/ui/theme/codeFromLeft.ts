import type { TextStyle } from 'react-native';
import { isLaidOutRightToLeft } from '@/platform/locale';

/** Of the lines of code. Where people read from the right, "right" is mirrored and means the left. */
export const codeFromLeft = (): TextStyle => ({
  writingDirection: 'ltr',
  textAlign: isLaidOutRightToLeft() ? 'right' : 'left',
});

import type { TextStyle } from 'react-native';
import { isLaidOutRightToLeft } from '@/platform/locale';

/** The style of code. In right-to-left languages, "right" is mirrored and means left. */
export const codeFromLeft = (): TextStyle => ({
  writingDirection: 'ltr',
  textAlign: isLaidOutRightToLeft() ? 'right' : 'left',
});

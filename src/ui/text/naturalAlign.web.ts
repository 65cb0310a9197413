import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { isLaidOutRightToLeft } from '@/platform/locale';

/** Browsers align each text by its first letter, so English names in an Arabic list would be misaligned. */
export const naturalAlign = (): TextStyle => ({ textAlign: isLaidOutRightToLeft() ? 'right' : 'left' });

/** Phones swap left and right in right-to-left languages. This does the same in browsers. */
export const mirroredAlign = (style: StyleProp<TextStyle>): TextStyle | undefined =>
  isLaidOutRightToLeft() && StyleSheet.flatten(style)?.textAlign === 'right'
    ? { textAlign: 'left' }
    : undefined;

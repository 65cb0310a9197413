import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { isLaidOutRightToLeft } from '@/platform/locale';

/** A browser aligns every text by its own first letter; an English name in an Arabic list would stand apart. */
export const naturalAlign = (): TextStyle => ({ textAlign: isLaidOutRightToLeft() ? 'right' : 'left' });

/** As phones do it: what a style puts at the right stands at the left where people read from the right. */
export const mirroredAlign = (style: StyleProp<TextStyle>): TextStyle | undefined =>
  isLaidOutRightToLeft() && StyleSheet.flatten(style)?.textAlign === 'right'
    ? { textAlign: 'left' }
    : undefined;

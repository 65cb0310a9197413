import type { StyleProp, TextStyle } from 'react-native';

/** Nothing to do on phones, which align and mirror texts by the direction of the layout. */
export const naturalAlign = (): TextStyle | undefined => undefined;
export const mirroredAlign = (_style: StyleProp<TextStyle>): TextStyle | undefined => undefined;

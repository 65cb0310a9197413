import type { StyleProp, TextStyle } from 'react-native';

/** Phones align texts by the direction of the layout, and mirror what a style says of it. */
export const naturalAlign = (): TextStyle | undefined => undefined;
export const mirroredAlign = (_style: StyleProp<TextStyle>): TextStyle | undefined => undefined;

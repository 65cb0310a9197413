import type { TextStyle, ViewStyle } from 'react-native';

/** Browsers use one direction for texts and layout. They reject the name that phones use for it. */
const style: TextStyle = { writingDirection: 'ltr' };

export const leftToRight = style as ViewStyle;

import type { TextStyle, ViewStyle } from 'react-native';

/** Browsers know one direction, of texts and layout alike. Its phone name is refused here. */
const style: TextStyle = { writingDirection: 'ltr' };

export const leftToRight = style as ViewStyle;

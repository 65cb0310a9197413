import type { ViewStyle } from 'react-native';

/** Places are measured from the left. Inside of this, "left" means that, also where people read from the right. */
export const leftToRight: ViewStyle = { direction: 'ltr' };

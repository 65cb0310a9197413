import type { ViewStyle } from 'react-native';

/**
 * For what must not be mirrored where people read from the right: digits in their order, boxes that stand as on the card,
 * places that are measured from the left.
 */
export const leftToRight: ViewStyle = { direction: 'ltr' };

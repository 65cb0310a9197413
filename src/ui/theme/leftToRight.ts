import type { ViewStyle } from 'react-native';

/**
 * For content that must not be mirrored in right-to-left languages: digits, boxes that match the card's
 * display, and positions measured from the left.
 */
export const leftToRight: ViewStyle = { direction: 'ltr' };

import type { TextStyle } from 'react-native';

/** Phones align texts by the direction of the layout. */
export const naturalAlign = (): TextStyle | undefined => undefined;

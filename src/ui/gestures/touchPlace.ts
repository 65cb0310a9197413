import type { GestureResponderEvent } from 'react-native';

export interface Place {
  /** From the left in every language. */
  x: number;
  y: number;
}

/** The place of a touch in the application's root view. */
export const touchPlace = ({ nativeEvent }: GestureResponderEvent): Place => ({
  x: nativeEvent.pageX,
  y: nativeEvent.pageY,
});

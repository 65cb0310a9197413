import type { GestureResponderEvent } from 'react-native';
import type { Place } from './touchPlace';

/** The application may be a part of the page. Browsers count from the view that handles the event, and phones don't. */
export const touchPlace = ({ nativeEvent }: GestureResponderEvent): Place => ({
  x: nativeEvent.locationX,
  y: nativeEvent.locationY,
});

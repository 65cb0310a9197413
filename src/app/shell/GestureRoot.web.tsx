/** In a browser, gestures find their elements without a root. */
export { View as GestureRoot } from 'react-native';

/** Browsers need no root element for gestures. */
export { View as GestureRoot } from 'react-native';

import { type Insets, View } from 'react-native';

/** Browsers don't support `hitSlop`, so an invisible child view enlarges the touch area. */
export function TouchArea({ hitSlop: { top = 0, right = 0, bottom = 0, left = 0 } }: { hitSlop: Insets }) {
  return <View style={{ position: 'absolute', top: -top, right: -right, bottom: -bottom, left: -left }} />;
}

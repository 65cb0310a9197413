import { type Insets, View } from 'react-native';

/** Browsers know no touch area beyond a control: something unseen inside of it takes the touches around it. */
export function TouchArea({ hitSlop: { top = 0, right = 0, bottom = 0, left = 0 } }: { hitSlop: Insets }) {
  return <View style={{ position: 'absolute', top: -top, right: -right, bottom: -bottom, left: -left }} />;
}

import type { Insets } from 'react-native';

/** Phones enlarge the touch area of a control by themselves. */
export function TouchArea(_props: { hitSlop: Insets }) {
  return null;
}

import type { Insets } from 'react-native';

/** Nothing to do on phones, which support `hitSlop`. */
export function TouchArea(_props: { hitSlop: Insets }) {
  return null;
}

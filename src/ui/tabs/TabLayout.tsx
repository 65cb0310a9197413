import type { ReactNode } from 'react';
import { View } from 'react-native';

/** A cell of a fixed width around a tab; without a width, the tab alone. */
export function TabLayout({ children, width = 0 }: { children: ReactNode; width?: number }) {
  return width ? <View style={{ width, alignItems: 'center' }}>{children}</View> : children;
}

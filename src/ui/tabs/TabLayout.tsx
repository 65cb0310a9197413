import type { ReactNode } from 'react';
import { View } from 'react-native';

/** Centres a tab in a fixed width. Without a width, only renders the tab. */
export function TabLayout({ children, width = 0 }: { children: ReactNode; width?: number }) {
  return width ? <View style={{ width, alignItems: 'center' }}>{children}</View> : children;
}

import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useDeferredValue } from 'react';

/**
 * For long lists that change often. While another screen covers the list, it is updated in the background
 * without blocking that screen, so that it's current when the user returns.
 */
export function LaterWhileCovered({ children }: { children: ReactNode }) {
  const later = useDeferredValue(children);
  return useIsFocused() ? children : later;
}

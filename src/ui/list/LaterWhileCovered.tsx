import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useDeferredValue } from 'react';

/**
 * For a long list whose rows change with each answer of a service. While another screen covers it, it is drawn in
 * slices between the presses on that screen, so that the way back finds it as it is today.
 */
export function LaterWhileCovered({ children }: { children: ReactNode }) {
  const later = useDeferredValue(children);
  return useIsFocused() ? children : later;
}

import { useIsFocused } from '@react-navigation/native';
import { memo, type ReactNode } from 'react';

interface Props {
  children: ReactNode;
}

const Still = memo(
  ({ children }: Props & { isCovered: boolean }) => children,
  (_, { isCovered }) => isCovered,
);

/**
 * Leaves a long list as it is while another screen covers it. A browser lays out nothing there, so that the list would
 * take all of its rows for visible, and draw each of them with every change.
 */
export const StillWhileCovered = ({ children }: Props) => (
  <Still isCovered={!useIsFocused()}>{children}</Still>
);

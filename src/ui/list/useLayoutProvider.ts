import { useMemo } from 'react';
import { useWindowDimensions } from 'react-native';

export interface LayoutProvider {
  /** Rows of the same type reuse each other's views. */
  getItemType: () => string;
  width: number;
  height: number;
}

/** One type for all rows, with the size of the window by default. */
export function useLayoutProvider(initialItemHeight?: number, initialItemWidth?: number): LayoutProvider {
  const screen = useWindowDimensions();
  const height = initialItemHeight ?? screen.height;
  const width = initialItemWidth ?? screen.width;
  return useMemo(() => ({ getItemType: () => 'ListView', width, height }), [height, width]);
}

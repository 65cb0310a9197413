import { useMemo } from 'react';
import { useWindowDimensions } from 'react-native';

export interface LayoutProvider {
  /** Rows of one type take over each other's views. */
  getItemType: () => string;
  width: number;
  height: number;
}

/** One type for all rows, as large as the window unless the caller knows better. */
export function useLayoutProvider(initialItemHeight?: number, initialItemWidth?: number): LayoutProvider {
  const screen = useWindowDimensions();
  const height = initialItemHeight ?? screen.height;
  const width = initialItemWidth ?? screen.width;
  return useMemo(() => ({ getItemType: () => 'ListView', width, height }), [height, width]);
}

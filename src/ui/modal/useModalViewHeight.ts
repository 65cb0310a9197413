import { useWindowDimensions } from 'react-native';

/** The bottom safe area of the screen in the designs. */
const DESIGN_BOTTOM_INSET = 34;

interface Options {
  figmaModalHeight: number;
  figmaScreenHeight?: number;
  disableBottomSafeArea?: boolean;
}

/** The height of a bottom panel, relative to the window. */
export function useModalViewHeight({
  figmaModalHeight,
  figmaScreenHeight = 896,
  disableBottomSafeArea = false,
}: Options): number {
  const { height } = useWindowDimensions();
  const design = disableBottomSafeArea ? figmaModalHeight : figmaModalHeight - DESIGN_BOTTOM_INSET;
  return (design * height) / figmaScreenHeight;
}

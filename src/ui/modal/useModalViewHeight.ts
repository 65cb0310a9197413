import { useWindowDimensions } from 'react-native';

/** The bottom safe area of the screen that the designs are drawn on. */
const DESIGN_BOTTOM_INSET = 34;

interface Options {
  /** How high the panel is in the design. */
  figmaModalHeight: number;
  figmaScreenHeight?: number;
  disableBottomSafeArea?: boolean;
}

/** The height of a bottom panel, in proportion to the window. */
export function useModalViewHeight({
  figmaModalHeight,
  figmaScreenHeight = 896,
  disableBottomSafeArea = false,
}: Options): number {
  const { height } = useWindowDimensions();
  const design = disableBottomSafeArea ? figmaModalHeight : figmaModalHeight - DESIGN_BOTTOM_INSET;
  return (design * height) / figmaScreenHeight;
}

/*
 * Measures once, when the module is first imported, so that a later rotation changes nothing;
 * without initial metrics the inset is 0, and a margin of 16 stays 16.
 */
import { Dimensions } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';

const { height, width } = Dimensions.get('screen');
const statusBarHeight = initialWindowMetrics?.insets.top ?? 0;

/** The size of the physical screen when the application started. */
export const ScreenMetrics = {
  screenHeight: height,
  screenWidth: width,
  getStatusBarHeight: () => statusBarHeight,
  getMarginOrPaddingWithStatusBar: (value: number) => statusBarHeight + value,
  getNavigationBarHeight: () => 56,
  isIphoneWithBangs: () => false,
};

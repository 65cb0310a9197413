import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { hardWalletTheme } from '@/ui/theme/theme';

const { colors } = hardWalletTheme;

/** A dark header with a centred title, for navigators that use the platform's own header. */
export const baseScreenOptions: NativeStackNavigationOptions = {
  headerStyle: { backgroundColor: colors.background },
  headerTintColor: colors.white,
  headerTitleAlign: 'center',
  headerBackTitle: '',
  presentation: 'card',
  // From iOS 26 on, a swipe from anywhere would otherwise leave the page, and not only one from its edge.
  fullScreenGestureEnabled: false,
};

/** For screens that render the header of our UI kit. */
export const noHeaderScreenOptions: NativeStackNavigationOptions = {
  ...baseScreenOptions,
  animation: 'slide_from_right',
  headerShown: false,
};

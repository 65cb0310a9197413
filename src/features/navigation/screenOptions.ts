import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { hardWalletTheme } from '@/ui/theme/theme';

const { colors } = hardWalletTheme;

/** A dark header with a centred title, for stacks that keep the platform's own. */
export const baseScreenOptions: NativeStackNavigationOptions = {
  headerStyle: { backgroundColor: colors.background },
  headerTintColor: colors.white,
  headerTitleAlign: 'center',
  headerBackTitle: '',
  presentation: 'card',
};

/** Screens draw their own header from the kit. */
export const noHeaderScreenOptions: NativeStackNavigationOptions = {
  ...baseScreenOptions,
  animation: 'slide_from_right',
  headerShown: false,
};

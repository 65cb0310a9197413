/** The system's bar with clock and battery. Android and browsers colour it by a component. */
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';

export { StatusBar } from 'react-native';

export const statusBarOptions = (_isDark: boolean): NativeStackNavigationOptions => ({});

/** From iOS 27 on, the system ignores React Native's component: each page says itself how clock and battery are drawn. */
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';

export const StatusBar = () => null;

export const statusBarOptions = (isDark: boolean): NativeStackNavigationOptions => ({
  statusBarStyle: isDark ? 'light' : 'dark',
});

import { type ColorRole, hardWalletColors, softWalletColors, type ThemeColors } from './colors';

export interface Theme {
  colors: ThemeColors;
  /** Which content the system draws over it: clock, battery, keyboard. */
  isDark: boolean;
}

export const hardWalletTheme: Theme = { colors: hardWalletColors, isDark: true };
export const softWalletTheme: Theme = { colors: softWalletColors, isDark: false };

export type { ColorRole };

import { WalletMode } from '@/utils/cardId';
import { type ColorRole, hardWalletColors, softWalletColors, type ThemeColors } from './colors';

export interface Theme {
  colors: ThemeColors;
  /** Whether the system's clock, battery and keyboard must match a dark background. */
  isDark: boolean;
}

export const hardWalletTheme: Theme = { colors: hardWalletColors, isDark: true };
export const softWalletTheme: Theme = { colors: softWalletColors, isDark: false };

/** Dark for cards and light for the software wallet. */
export const themeOf = (mode: WalletMode): Theme =>
  mode === WalletMode.Hardware ? hardWalletTheme : softWalletTheme;

export type { ColorRole };

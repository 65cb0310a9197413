/*
 * Declares the route with its parameters, and imports the screen's module only when the loader
 * function is called.
 */
import type { CoinType } from '@/coins/coinType.table';
import { screens } from '@/features/navigation/screens';

export interface SignMessageRoutes {
  SIGN_MESSAGE: { mainCoinType: CoinType; addressIndex: number };
}

export const signMessageScreens = screens<SignMessageRoutes>({
  SIGN_MESSAGE: async () => (await import('./SignMessageScreen')).SignMessageScreen,
});

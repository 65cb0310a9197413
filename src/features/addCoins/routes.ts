import type { CoinType } from '@/coins/coinType.table';
import { screens } from '@/features/navigation/screens';

export interface AddCoinsRoutes {
  ADD_COIN_TOKENS: { preselectedCoinTypes: CoinType[] } | undefined;
  /** The preselected network. */
  ADD_CUSTOM_TOKEN: { coinType?: CoinType | undefined } | undefined;
}

export const addCoinsScreens = screens<AddCoinsRoutes>({
  ADD_COIN_TOKENS: async () => (await import('./AddCoinScreen')).AddCoinScreen,
  ADD_CUSTOM_TOKEN: async () => (await import('./customToken/AddCustomTokenScreen')).AddCustomTokenScreen,
});

/*
 * Declares the routes for adding coins, with their optional parameters and the loaders of their
 * screens.
 */
import type { CoinType } from '@/coins/coinType.table';
import { screens } from '@/features/navigation/screens';

export interface AddCoinsRoutes {
  /** Begins with a search, if there is one. */
  ADD_COIN_TOKENS: { preselectedCoinTypes?: CoinType[]; searchText?: string } | undefined;
  /** The preselected network. */
  ADD_CUSTOM_TOKEN: { coinType?: CoinType | undefined } | undefined;
}

/**
 * The keys must match the interface above. Each dynamic import delays its screen's module until
 * the loader is called.
 */
export const addCoinsScreens = screens<AddCoinsRoutes>({
  ADD_COIN_TOKENS: async () => (await import('./AddCoinScreen')).AddCoinScreen,
  ADD_CUSTOM_TOKEN: async () => (await import('./customToken/AddCustomTokenScreen')).AddCustomTokenScreen,
});

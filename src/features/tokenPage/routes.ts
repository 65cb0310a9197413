import type { CoinType } from '@/coins/coinType.table';
import { screens } from '@/features/navigation/screens';

export interface TokenPageRoutes {
  /** The index of the address that shows first. */
  TOKEN_PAGE: { coinType: CoinType; addressIndex: number };
}

export const tokenPageScreens = screens<TokenPageRoutes>({
  TOKEN_PAGE: async () => (await import('./TokenPageScreen')).TokenPageScreen,
});

import type { CoinType } from '@/coins/coinType.table';
import { screens } from '@/features/navigation/screens';

export interface TokenPageRoutes {
  /** `addressIndex` is the address that is shown first. */
  TOKEN_PAGE: { coinType: CoinType; addressIndex: number };
}

export const tokenPageScreens = screens<TokenPageRoutes>({
  TOKEN_PAGE: async () => (await import('./TokenPageScreen')).TokenPageScreen,
});

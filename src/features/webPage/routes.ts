import { screens } from '@/features/navigation/screens';
import type { WalletMode } from '@/utils/cardId';

export interface WebPageRoutes {
  WEB2_VIEW: {
    url: string;
    /** By default, the name of the site. */
    title?: string;
    /** Determines the theme. By default, that of the current wallet. */
    walletMode?: WalletMode;
  };
}

export const webPageScreens = screens<WebPageRoutes>({
  WEB2_VIEW: async () => (await import('./Web2ViewScreen')).Web2ViewScreen,
});

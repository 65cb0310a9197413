import { screens } from '@/features/navigation/screens';
import type { WalletMode } from '@/utils/cardId';

export interface WebPageRoutes {
  WEB2_VIEW: {
    url: string;
    /** Without one the page is called by its site. */
    title?: string;
    /** Whose theme it is shown in; the current wallet's, when nothing is said. */
    walletMode?: WalletMode;
  };
}

export const webPageScreens = screens<WebPageRoutes>({
  WEB2_VIEW: async () => (await import('./Web2ViewScreen')).Web2ViewScreen,
});

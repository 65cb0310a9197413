import type { AddressEntity } from '@/coins/addressEntity';
import { screens } from '@/features/navigation/screens';

export interface BrowserRoutes {
  /** `defaultAddress` is the account that the page can connect to. */
  WEB3_VIEW: { url: string; title?: string; defaultAddress?: AddressEntity };
  ORDERLY: undefined;
  WOOFI: undefined;
  /** A browser tab. */
  BROWSER: { id: string; url: string };
  /** The list of open tabs. */
  BROWSER_HOME: undefined;
  /** `fromHeight` is the position of the pressed field, in points below the safe area. */
  BROWSER_SEARCH: { fromHeight: number };
}

export const browserScreens = screens<BrowserRoutes>({
  WEB3_VIEW: async () => (await import('./partners/Web3View')).Web3View,
  ORDERLY: async () => (await import('./partners/Orderly')).Orderly,
  BROWSER: async () => (await import('./shell/Browser')).Browser,
  BROWSER_HOME: async () => (await import('./tabs/BrowserHome')).BrowserHome,
  BROWSER_SEARCH: async () => (await import('./search/BrowserSearch')).BrowserSearch,
  WOOFI: async () => (await import('./partners/Woofi')).Woofi,
});

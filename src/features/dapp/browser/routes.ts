import type { AddressEntity } from '@/coins/addressEntity';
import { screens } from '@/features/navigation/screens';

export interface BrowserRoutes {
  /** `defaultAddress`: as whom the page shall know the person. */
  WEB3_VIEW: { url: string; title?: string; defaultAddress?: AddressEntity };
  ORDERLY: undefined;
  WOOFI: undefined;
  /** One tab. */
  BROWSER: { id: string; url: string };
  /** The tabs that are open. */
  BROWSER_HOME: undefined;
  /** `fromHeight`: where the field was pressed, in points below the safe area. */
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

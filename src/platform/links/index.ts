import { Linking } from 'react-native';
import * as simulated from 'simulators/services/pages/address';
import { UrlUtils } from '@/utils/urlUtils';
import { Config } from '../config/config';

const OPENABLE = /^(https?:\/\/|mailto:)/i;

/**
 * Opens a link in the browser or mail app. Links come from backends and web pages, so other schemes are refused:
 * "javascript:" would run inside the web version's own page. Returns whether it was opened.
 */
export async function openExternalUrl(url: string): Promise<boolean> {
  if (!OPENABLE.test(url.trim())) {
    console.warn('openExternalUrl >>> refused a link that is neither a web page nor an address');
    return false;
  }
  await Linking.openURL(simulated.standInFor?.(url.trim()) ?? url.trim());
  return true;
}

/** Opens a link that the user pressed. If that fails, there is nothing else to do. */
export const followLink = (url: string): void =>
  void openExternalUrl(url).catch(error => console.warn('Failed to open URL:', error));

/**
 * Opens a vendor's checkout page. It must use https, so that nobody else can read the card data; only simulated pages
 * may do without. Returns whether it was opened.
 */
export async function openPaymentPage(url: string): Promise<boolean> {
  const isVendors =
    new URL(url).protocol === 'https:' &&
    Config.getPurchaseCheckoutHosts().some(host => UrlUtils.isWithinHost(url, host));
  return (isVendors || !!simulated.isSimulatedPage?.(url)) && openExternalUrl(url);
}

/** Opens the app's page in the phone's settings, where its permissions are. Browsers have none. */
export async function openAppSettings(): Promise<void> {
  try {
    await Linking.openSettings?.();
  } catch (error) {
    console.warn('openAppSettings >>> ', error);
  }
}

/** These schemes run or read something on this phone instead of opening another app. */
const NO_APPLICATION = /^(javascript|data|file|blob|content|intent|vbscript):/i;

/** Opens another app by its own link. Returns whether it was opened. */
export async function openAppLink(url: string): Promise<boolean> {
  const link = url.trim();
  if (!/^[a-z][a-z\d+.-]*:/i.test(link) || NO_APPLICATION.test(link)) return false;
  await Linking.openURL(link);
  return true;
}

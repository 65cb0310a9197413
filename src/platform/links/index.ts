import { Linking } from 'react-native';
import * as simulated from 'simulators/services/pages/address';
import { UrlUtils } from '@/utils/urlUtils';
import { Config } from '../config/config';

const OPENABLE = /^(https?:\/\/|mailto:)/i;

/**
 * Opens a link in the system browser or mail program. Links come from backends and web pages: any other scheme
 * is refused ("javascript:" would run inside the page of the browser build). Answers whether it was opened.
 */
export async function openExternalUrl(url: string): Promise<boolean> {
  if (!OPENABLE.test(url.trim())) {
    console.warn('openExternalUrl >>> refused a link that is neither a web page nor an address');
    return false;
  }
  await Linking.openURL(url.trim());
  return true;
}

/** For a link that somebody has pressed: when it can't be opened, there is nothing else to do. */
export const followLink = (url: string): void =>
  void openExternalUrl(url).catch(error => console.warn('Failed to open URL:', error));

/**
 * Opens a page where people say how they pay: a vendor's own, with a certificate, so that nobody else gets to read their
 * card. Only simulated pages have none. Answers whether it was opened.
 */
export async function openPaymentPage(url: string): Promise<boolean> {
  const isVendors =
    new URL(url).protocol === 'https:' &&
    Config.getPurchaseCheckoutHosts().some(host => UrlUtils.isWithinHost(url, host));
  return (isVendors || !!simulated.isSimulatedPage?.(url)) && openExternalUrl(url);
}

/** Opens what the phone's settings say of this application: what it may use. A browser has no such page. */
export async function openAppSettings(): Promise<void> {
  try {
    await Linking.openSettings?.();
  } catch (error) {
    console.warn('openAppSettings >>> ', error);
  }
}

/** Schemes that run or read something on this phone instead of opening another application. */
const NO_APPLICATION = /^(javascript|data|file|blob|content|intent|vbscript):/i;

/** Goes to another application, by the link that it has named for itself. Answers whether it was opened. */
export async function openAppLink(url: string): Promise<boolean> {
  const link = url.trim();
  if (!/^[a-z][a-z\d+.-]*:/i.test(link) || NO_APPLICATION.test(link)) return false;
  await Linking.openURL(link);
  return true;
}

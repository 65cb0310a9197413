import { isWebAddress } from '@/platform/webView/webView';
import { UrlUtils } from '@/utils/urlUtils';

/** Links are untrusted: anything but a web address returns an empty text. */
const ofSite = (read: (url: string) => string) => (url: string) => (isWebAddress(url) ? read(url) : '');

export const useDAppDomainFromUrl = ofSite(UrlUtils.getHostName);
/** The site's name as shown to the user. */
export const useDAppNameFromUrl = ofSite(UrlUtils.getWebsiteName);
export const useOriginFromUrl = ofSite(UrlUtils.getOrigin);

/** Shortened at the start, because the end shows who owns it: "bank.example.thief.example". */
export const endOf = (site = '', length: number): string =>
  site.length > length ? `…${site.slice(1 - length)}` : site;

import { isWebAddress } from '@/platform/webView/webView';
import { UrlUtils } from '@/utils/urlUtils';

/** Strangers' links may be anything: what has no site has no name. */
const ofSite = (read: (url: string) => string) => (url: string) => (isWebAddress(url) ? read(url) : '');

export const useDAppDomainFromUrl = ofSite(UrlUtils.getHostName);
/** What people call the site. */
export const useDAppNameFromUrl = ofSite(UrlUtils.getWebsiteName);
export const useOriginFromUrl = ofSite(UrlUtils.getOrigin);

/** Whose an address is stands at its end: "bank.example.thief.example". So it is cut at its beginning. */
export const endOf = (site = '', length: number): string =>
  site.length > length ? `…${site.slice(1 - length)}` : site;

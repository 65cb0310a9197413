import { isWebAddress } from '@/platform/webView/webView';
import { UrlUtils } from '@/utils/urlUtils';

/** Strangers' links may be anything: what has no site has no name. */
const ofSite = (read: (url: string) => string) => (url: string) => (isWebAddress(url) ? read(url) : '');

export const useDAppDomainFromUrl = ofSite(UrlUtils.getHostName);
/** What people call the site. */
export const useDAppNameFromUrl = ofSite(UrlUtils.getWebsiteName);
export const useOriginFromUrl = ofSite(UrlUtils.getOrigin);

import { toASCII } from 'punycode.js';

/** Names that have capital letters of their own. */
const WEBSITE_NAMES: Record<string, string> = {
  Opensea: 'OpenSea',
  Pancakeswap: 'PancakeSwap',
  Okx: 'OKX',
};

/**
 * A host in its ASCII form, which no look-alike letter survives: "xn--…" in place of a Cyrillic "а". Browsers answer
 * it by themselves, phones leave the letters as they are.
 */
const toAsciiHost = (host: string): string => toASCII(host.normalize('NFKC').toLowerCase());

export const UrlUtils = {
  getOrigin(url: string): string {
    const { origin, hostname } = new URL(url);
    return origin.replace(hostname, toAsciiHost(hostname));
  },

  getHostName: (url: string): string => toAsciiHost(new URL(url).hostname),

  /** Whether a page is of this host or of one below it. Of an empty host there is none. */
  isWithinHost(url: string, host: string): boolean {
    try {
      const { host: its } = new URL(url);
      return !!host && (its === host || its.endsWith(`.${host}`));
    } catch {
      return false;
    }
  },

  /** With its colon: "https:". Empty for an empty text. */
  getProtocol: (url: string): string => (url ? new URL(url).protocol : ''),

  /** A parameter that stands in the URL already is replaced. */
  addQueryParams(url: string, params: Readonly<Record<string, string | number | boolean>>): string {
    const changed = new URL(url);
    for (const [name, value] of Object.entries(params)) changed.searchParams.set(name, String(value));
    return changed.toString();
  },

  /** What people call a website, as far as its address tells: "OpenSea" for "https://opensea.io". */
  getWebsiteName(url: string): string {
    if (!url) return '';
    return UrlUtils.mapWebsiteName(UrlUtils.capitalizeFirstLetter(UrlUtils.getWebsiteNameFromUrl(url)));
  },

  getWebsiteNameFromUrl(url: string): string {
    const labels = UrlUtils.getHostName(url).split('.');
    return (labels.length >= 3 ? labels.at(-2) : labels[0]) ?? '';
  },

  capitalizeFirstLetter: (text: string): string => text.charAt(0).toUpperCase() + text.slice(1),

  mapWebsiteName: (name: string): string => WEBSITE_NAMES[name] ?? name,
};

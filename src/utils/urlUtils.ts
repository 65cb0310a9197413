import { toASCII } from 'punycode.js';

/** Names with capitals inside of the word. */
const WEBSITE_NAMES: Record<string, string> = {
  Opensea: 'OpenSea',
  Pancakeswap: 'PancakeSwap',
  Okx: 'OKX',
};

/**
 * A host name in ASCII, so that look-alike letters can't hide: a Cyrillic "а" becomes "xn--…". Browsers do this
 * themselves, phones don't.
 */
const toAsciiHost = (host: string): string => toASCII(host.normalize('NFKC').toLowerCase());

export const UrlUtils = {
  getOrigin(url: string): string {
    const { origin, hostname } = new URL(url);
    return origin.replace(hostname, toAsciiHost(hostname));
  },

  getHostName: (url: string): string => toAsciiHost(new URL(url).hostname),

  /** Whether a URL has this host or one of its subdomains. False for an empty host. */
  isWithinHost(url: string, host: string): boolean {
    try {
      const { host: its } = new URL(url);
      return !!host && (its === host || its.endsWith(`.${host}`));
    } catch {
      return false;
    }
  },

  /** With its colon: "https:". Empty for an empty URL. */
  getProtocol: (url: string): string => (url ? new URL(url).protocol : ''),

  /** Replaces parameters that already exist. */
  addQueryParams(url: string, params: Readonly<Record<string, string | number | boolean>>): string {
    const changed = new URL(url);
    for (const [name, value] of Object.entries(params)) changed.searchParams.set(name, String(value));
    return changed.toString();
  },

  /** A website's name, guessed from its URL: "OpenSea" for "https://opensea.io". */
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

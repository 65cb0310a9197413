/** What people type into an address field, and where it leads. */
import { Config } from '@/platform/config/config';
import { isWebAddress } from '@/platform/webView/webView';

/**
 * "dexter.example/swap", "localhost:3000", "192.168.1.4": a host with a point, a port or an address, and no space.
 */
const HOST = /^(localhost|\d{1,3}(\.\d{1,3}){3}|([\p{L}\p{N}-]+\.)+\p{L}{2,})\.?(:\d+)?([/?#]\S*)?$/u;
const LOCAL = /^(localhost|[\d.]+)([:/?#]|$)/;

const searchFor = (words: string) => new URL(Config.getSearchEngineUrl() + encodeURIComponent(words));

/** An address as such; everything else, another scheme too, is looked up. */
export function parseUrl(text: string): URL {
  const typed = text.trim();
  const address = HOST.test(typed) ? `${LOCAL.test(typed) ? 'http' : 'https'}://${typed}` : typed;
  return /^https?:\/\//i.test(address) && isWebAddress(address) ? new URL(address) : searchFor(typed);
}

/** Adds the referral parameter of a partner to its address. */
export function applyReferralLink(url: URL): URL {
  const partner = Config.getReferralLinks()
    .split(' ')
    .filter(Boolean)
    .map(link => new URL(link))
    .find(({ host }) => host === url.host);
  const referred = new URL(url);
  for (const [name, value] of partner?.searchParams ?? []) referred.searchParams.set(name, value);
  return referred;
}

/** Where sites keep their icon. */
export const getFavicon = (url: string): string =>
  isWebAddress(url) ? new URL('/favicon.ico', url).href : '';

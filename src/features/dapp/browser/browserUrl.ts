/** Converts the text in the address field to a URL. */
import { Config } from '@/platform/config/config';
import { isWebAddress } from '@/platform/webView/webView';

/** "dexter.example/swap", "localhost:3000", "192.168.1.4": a host with a dot, a port or an IP address. */
const HOST = /^(localhost|\d{1,3}(\.\d{1,3}){3}|([\p{L}\p{N}-]+\.)+\p{L}{2,})\.?(:\d+)?([/?#]\S*)?$/u;
const LOCAL = /^(localhost|[\d.]+)([:/?#]|$)/;

const searchFor = (words: string) => new URL(Config.getSearchEngineUrl() + encodeURIComponent(words));

/** Returns the URL of an address, and undefined for any other text, even with another scheme. */
export function readAddress(text: string): URL | undefined {
  const typed = text.trim();
  const address = HOST.test(typed) ? `${LOCAL.test(typed) ? 'http' : 'https'}://${typed}` : typed;
  return /^https?:\/\//i.test(address) && isWebAddress(address) ? new URL(address) : undefined;
}

/** Any text that isn't an address becomes a search. */
export const parseUrl = (text: string): URL => readAddress(text) ?? searchFor(text.trim());

/** Adds our referral parameter to a partner's address. */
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

/** The usual address of a site's icon. */
export const getFavicon = (url: string): string =>
  isWebAddress(url) ? new URL('/favicon.ico', url).href : '';

const USER = /\/\/[^/]*@/;

/** The URL of a visited page for other services. The query and the fragment may contain search words or sign-in tokens. */
export const maskPageUrl = (url: string): string => url.replace(/[?#].*$/s, '').replace(USER, '//');

/** 20 or more of the signs that API keys consist of. */
const KEY_LIKE = /[a-z\d_-]{20,}/gi;

/**
 * A node's URL for logs and analytics. Removes user names and passwords, and replaces query values and possible keys
 * with "***".
 */
export function maskUrl(url: string): string {
  const [, origin = '', path = '', query = ''] =
    /^([a-z][a-z\d+.-]*:\/\/[^/?#]*)([^?#]*)(.*)$/i.exec(url) ?? [];
  if (!origin) return '***';
  return (
    origin.replace(USER, '//') +
    path.replace(KEY_LIKE, '***') +
    query.replace(/=[^&#]*/g, '=***').replace(KEY_LIKE, '***')
  );
}

/** Ends before quotes, brackets and blanks, which URLs can't contain. */
const ADDRESSES = /\b(?:https?|wss?):\/\/[^\s"'`<>\\{}|^]+/gi;

/** Masks every URL in a text. */
export const maskUrls = (text: string): string => text.replace(ADDRESSES, maskUrl);

/** Masks the URLs in all texts inside of a value. */
export function maskUrlsDeep<T>(value: T, depth = 10): T {
  if (typeof value === 'string') return maskUrls(value) as T;
  if (!value || typeof value !== 'object' || depth === 0) return value;
  if (Array.isArray(value)) return value.map(item => maskUrlsDeep(item, depth - 1)) as T;
  const prototype = Object.getPrototypeOf(value);
  if (prototype !== Object.prototype && prototype !== null) return value;
  return Object.fromEntries(
    Object.entries(value).map(([key, item]) => [key, maskUrlsDeep(item, depth - 1)]),
  ) as T;
}

/**
 * Anybody with a pairing's key can send messages in its name. In links to the app, the whole URI is encoded once more.
 */
const PAIRING_KEY = /(symKey(?:=|%(?:25)*3D))[^&%#\s"']*/gi;

/** A pairing URI, or a link with one, for logs, events and the store. */
export const maskPairingUri = (uri: string): string => uri.replace(PAIRING_KEY, '$1***');

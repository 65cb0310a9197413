/** 20 or more letters and digits in a row: what a provider's key looks like in a path. */
const KEY_LIKE = /[a-z\d]{20,}/gi;

/**
 * A user's node address as logs and analytics may see it: without user info, and with "***" for the values of its
 * query and for key-like parts of its path. A plain address stays as it is.
 */
export function maskUrl(url: string): string {
  const [, origin = '', path = '', query = ''] =
    /^([a-z][a-z\d+.-]*:\/\/[^/?#]*)([^?#]*)(.*)$/i.exec(url) ?? [];
  if (!origin) return '***';
  return (
    origin.replace(/\/\/[^/]*@/, '//') +
    path.replace(KEY_LIKE, '***') +
    query.replace(/=[^&#]*/g, '=***').replace(KEY_LIKE, '***')
  );
}

/** Ends before quotes, brackets and blanks, which no address holds. */
const ADDRESSES = /\b(?:https?|wss?):\/\/[^\s"'`<>\\{}|^]+/gi;

/** A text as logs and reports may hold it: every address in it masked. */
export const maskUrls = (text: string): string => text.replace(ADDRESSES, maskUrl);

/** The same for all texts inside of a plain value. */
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

/** Whoever has a pairing's key can speak in it. In links to the application the whole address is encoded once more. */
const PAIRING_KEY = /(symKey(?:=|%(?:25)*3D))[^&%#\s"']*/gi;

/** A pairing address, or a link that holds one, as logs, events and the store may have it. */
export const maskPairingUri = (uri: string): string => uri.replace(PAIRING_KEY, '$1***');

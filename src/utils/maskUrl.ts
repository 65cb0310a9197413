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

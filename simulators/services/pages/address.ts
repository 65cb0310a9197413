/** URLs of simulated websites. Each has its own host, so that browsers separate them like real sites. */
import { servicesUrl } from '../address';

/** A page of the site of that name: `pageAt('dexter', '/swap')`. */
export const pageAt = (site: string, path = '/'): string =>
  `${servicesUrl().replace('//localhost', `//${site}.localhost`)}${path}`;

export function isSimulatedPage(url: string): boolean {
  const { protocol, hostname, port } = new URL(url);
  return protocol === 'http:' && hostname.endsWith('.localhost') && port === new URL(servicesUrl()).port;
}

/**
 * Replaces a URL under ".example", which nobody can own, by the simulated site of that name. Other URLs stay as they
 * are.
 */
export function standInFor(url: string): string {
  const { hostname, pathname, search } = new URL(url);
  const site = /(?:^|\.)([\w-]+)\.example$/.exec(hostname)?.[1];
  return site ? pageAt(site, pathname + search) : url;
}

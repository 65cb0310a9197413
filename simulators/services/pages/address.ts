/** Where simulated websites are: each at a host of its own, so that a browser keeps them apart as it does real ones. */
import { servicesUrl } from '../address';

/** A page of the site of that name: `pageAt('dexter', '/swap')`. */
export const pageAt = (site: string, path = '/'): string =>
  `${servicesUrl().replace('//localhost', `//${site}.localhost`)}${path}`;

export function isSimulatedPage(url: string): boolean {
  const { protocol, hostname, port } = new URL(url);
  return protocol === 'http:' && hostname.endsWith('.localhost') && port === new URL(servicesUrl()).port;
}

/** Nobody owns names that end with ".example": the site of that name stands in for them, or else the address stays. */
export function standInFor(url: string): string {
  const { hostname, pathname, search } = new URL(url);
  const site = /(?:^|\.)([\w-]+)\.example$/.exec(hostname)?.[1];
  return site ? pageAt(site, pathname + search) : url;
}

/**
 * Request headers. Only the maker's services and the node proxy learn which app is asking; custom and public nodes get
 * plain JSON headers.
 */
import type { AxiosInstance, InternalAxiosRequestConfig } from 'axios';
import { Config } from '@/platform/config/config';
import { deviceFacts } from '@/platform/device';
import { selectInstallId } from '@/state/setting';
import { getStore } from '@/state/store';
import type { HeaderRecord } from './axiosFetcher';

/**
 * Shared by all calls, so the functions below spread them into new objects and never hand out the
 * constants themselves.
 */
const JSON_HEADERS = { 'Content-Type': 'application/json', accept: 'application/json' };
const CLIENT_HEADER = { 'mrv-client': 'quendalion' };

/** Identifies the app to the maker's services. Created anew for each request. */
export async function getMrvHttpHeaderObj(): Promise<HeaderRecord> {
  return {
    'x-app-version': deviceFacts.appVersion,
    'x-app-platform': deviceFacts.platform,
    'x-install-id': selectInstallId(getStore().getState()),
  };
}

/**
 * As `getMrvHttpHeaderObj` is async, even an error while reading the store arrives as a rejection,
 * and the caller gets no headers instead of a failure.
 */
export async function getMrvHttpHeaderObjSafely(): Promise<HeaderRecord> {
  return getMrvHttpHeaderObj().catch(() => ({}));
}

/**
 * Also matches `//host/path`: like axios, `absoluteUrl` doesn't put the base URL before such an
 * address.
 */
const HAS_SCHEME = /^(?:[a-z][a-z\d+.-]*:)?\/\//i;
const HAS_SCHEME_AND_HOST = /^[a-z][a-z\d+.-]*:\/\/[^/?#]/i;

/** Whether a URL belongs to the node proxy. */
export function isMrvProxyUrl(url: string | undefined): boolean {
  const base = Config.getProxyApiUrl();
  if (!HAS_SCHEME_AND_HOST.test(base) || !url) return false;
  // The slash makes the match end at a whole path segment: with a base ending in `/proxy`,
  // `/proxy/web3` belongs to it and `/proxy2/web3` doesn't.
  return url.startsWith(base.endsWith('/') ? base : `${base}/`);
}

export async function getMrvHttpHeaderObjForUrl(url: string): Promise<HeaderRecord> {
  try {
    // The `await` keeps a rejection inside this `try`. Without it, the error would reach the
    // interceptor and fail the request.
    return isMrvProxyUrl(url) ? await getMrvHttpHeaderObj() : {};
  } catch (error) {
    console.warn(
      'NodeProxyHeaders.getMrvHttpHeaderObjForUrl >>> send without the MRV headers. error=',
      error,
    );
    return {};
  }
}

export function getNodeProxyClientHeaders(): HeaderRecord {
  return { ...CLIENT_HEADER };
}

export function getNodeProxyHeaders(): HeaderRecord {
  return { ...JSON_HEADERS, ...CLIENT_HEADER };
}

/**
 * If the URL can't be checked, it counts as a stranger's and gets only the JSON headers.
 */
export function getNodeProxyHeadersForUrl(url: string): HeaderRecord {
  try {
    return isMrvProxyUrl(url) ? getNodeProxyHeaders() : { ...JSON_HEADERS };
  } catch (error) {
    console.warn('NodeProxyHeaders.getNodeProxyHeadersForUrl >>> treat as third party. error=', error);
    return { ...JSON_HEADERS };
  }
}

type HeaderProvider = (request: InternalAxiosRequestConfig) => Promise<HeaderRecord>;

/** Adds headers to every request. If they can't be created, the request fails. */
export function attachHeaderInterceptor(client: AxiosInstance, provide: HeaderProvider): void {
  // Runs at sending time, so the values are current. `set` replaces a header of the same name from
  // the client or the call.
  client.interceptors.request.use(async request => {
    for (const [name, value] of Object.entries(await provide(request))) request.headers.set(name, value);
    return request;
  });
}

export function attachMrvHeaderInterceptor(client: AxiosInstance): void {
  attachHeaderInterceptor(client, getMrvHttpHeaderObj);
}

/**
 * Decides for each request, not once for the client, because an absolute URL in a request replaces
 * the client's base URL.
 */
export function attachMrvHeaderInterceptorForUrl(client: AxiosInstance): void {
  attachHeaderInterceptor(client, request => getMrvHttpHeaderObjForUrl(absoluteUrl(request)));
}

/**
 * In an interceptor, the two parts aren't joined yet. `/proxy/` and `/web3` become `/proxy/web3`;
 * an empty `url`, as `RPCFetcher` posts it, leaves the base URL unchanged.
 */
function absoluteUrl({ url = '', baseURL = '' }: InternalAxiosRequestConfig): string {
  if (!baseURL || HAS_SCHEME.test(url)) return url;
  return url ? `${baseURL.replace(/\/{1,2}$/, '')}/${url.replace(/^\/+/, '')}` : baseURL;
}

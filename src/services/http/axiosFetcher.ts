import axios, { type AxiosInstance, isAxiosError, isCancel } from 'axios';
import { messageOf } from '@/utils/texts';

/** Thrown by every REST client. Has no code and no body if there was no response. */
export class FetcherError extends Error {
  override readonly name = 'FetcherError';
  readonly httpCode?: number;
  /** The response body, usually decoded JSON. */
  readonly errorBody?: unknown;

  constructor(message: string, httpCode?: number, errorBody?: unknown) {
    super(message);
    this.httpCode = httpCode;
    this.errorBody = errorBody;
  }
}

/** The default timeout. Requests that may take longer, or that block a screen, set their own. */
const LONGEST_WAIT_MS = 30_000;

export type HeaderRecord = Record<string, string>;
export type QueryParameters = Record<string, unknown>;

export interface RequestOptions {
  headers?: HeaderRecord;
  signal?: AbortSignal;
  timeout?: number;
  /** Override the parameters of the call itself. */
  params?: QueryParameters;
}

/** The base of all REST clients. Returns bodies unread, for a schema (`readAnswer`), and throws `FetcherError`. */
export class AxiosFetcher {
  /** Public, so that interceptors can be registered. */
  readonly axiosInstance: AxiosInstance;

  constructor(baseURL: string, { headers }: { headers?: HeaderRecord } = {}) {
    this.axiosInstance = axios.create({
      baseURL,
      headers,
      timeout: LONGEST_WAIT_MS,
      validateStatus: status => status >= 200 && status < 300,
    });
  }

  get(path: string, params?: QueryParameters, options?: RequestOptions): Promise<unknown> {
    return this.#send('GET', path, { ...options, params: options?.params ?? params });
  }

  post(path: string, body?: unknown, options?: RequestOptions): Promise<unknown> {
    return this.#send('POST', path, options, body);
  }

  put(path: string, body?: unknown, options?: RequestOptions): Promise<unknown> {
    return this.#send('PUT', path, options, body);
  }

  delete(path: string, params?: QueryParameters, options?: RequestOptions): Promise<unknown> {
    return this.#send('DELETE', path, { ...options, params: options?.params ?? params });
  }

  async #send(method: string, url: string, options: RequestOptions = {}, data?: unknown): Promise<unknown> {
    const { params, ...rest } = options;
    try {
      const response = await this.axiosInstance.request<unknown>({ method, url, data, params, ...rest });
      requireNoPage(response.data);
      return response.data;
    } catch (error) {
      throw packageError(error);
    }
  }
}

/** Wi-Fi that wants a login, and gateways under repair, send their page with status 200: the service hasn't answered. */
export function requireNoPage(body: unknown): void {
  if (typeof body === 'string' && /^\s*<(!doctype |)html/i.test(body))
    throw new FetcherError('A web page came in place of an answer');
}

export function packageError(error: unknown): FetcherError {
  if (error instanceof FetcherError) return error;
  // Callers recognise an aborted request by this message.
  if (isCancel(error)) return new FetcherError('Aborted');
  const response = isAxiosError(error) ? error.response : undefined;
  const message = messageOf(error);
  return new FetcherError(message || response?.statusText || '', response?.status, response?.data);
}

/** Undefined for a 404. Other errors are thrown: they don't mean that the thing is missing. */
export async function unlessMissing<T>(search: Promise<T>): Promise<T | undefined> {
  try {
    return await search;
  } catch (error) {
    if (error instanceof FetcherError && error.httpCode === 404) return undefined;
    throw error;
  }
}

/** The older name of the same class. */
export { AxiosFetcher as RestFetcher };

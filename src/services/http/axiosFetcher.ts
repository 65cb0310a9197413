import axios, { type AxiosInstance, isAxiosError, isCancel } from 'axios';
import { messageOf } from '@/utils/texts';

/** The one error of every REST call. Without a response there is neither a code nor a body. */
export class FetcherError extends Error {
  override readonly name = 'FetcherError';
  readonly httpCode?: number;
  /** What the service said, usually the decoded JSON. */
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
  /** Take the place of the parameters that the call itself names. */
  params?: QueryParameters;
}

/**
 * The base of every REST client. Bodies come back as they are, for a schema to read (`readAnswer`); failures come as
 * `FetcherError`.
 */
export class AxiosFetcher {
  /** Open to callers who register interceptors. */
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
      return response.data;
    } catch (error) {
      throw packageError(error);
    }
  }
}

export function packageError(error: unknown): FetcherError {
  if (error instanceof FetcherError) return error;
  // Callers recognise an aborted request by this message.
  if (isCancel(error)) return new FetcherError('Aborted');
  const response = isAxiosError(error) ? error.response : undefined;
  const message = messageOf(error);
  return new FetcherError(message || response?.statusText || '', response?.status, response?.data);
}

/**
 * Undefined when the service responds with 404. Any other error is thrown: it doesn't say that the thing is missing.
 */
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

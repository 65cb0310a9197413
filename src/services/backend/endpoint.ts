import type { AxiosResponse } from 'axios';
import { Config } from '@/platform/config/config';
import { steadyNow } from '@/platform/steadyClock';
import { AxiosFetcher, type HeaderRecord, requireNoPage } from '@/services/http/axiosFetcher';
import { attachMrvHeaderInterceptor } from '@/services/http/makerHeaders';
import { lazy } from '@/utils/singleton';
import { noteTime } from './networkTime';

/** An error in a response, which may still have data. */
export interface GqlError {
  message: string;
  path?: (string | number)[];
  extensions?: Record<string, unknown>;
}

export interface GqlReply {
  /** Unknown: a schema reads it. */
  data?: unknown;
  errors?: GqlError[];
}

export const DEFAULT_TIMEOUT = 60_000;

export interface PostOptions {
  timeout?: number;
  signal?: AbortSignal;
  headers?: HeaderRecord;
  onUploadProgress?: (progress: { loaded: number; total?: number }) => void;
}

/**
 * One of the maker's GraphQL backends. Sets no header to ask for compression: phones and browsers do that themselves,
 * and browsers allow nobody else to.
 */
export class Endpoint {
  readonly #client;

  constructor(url: string, headers: HeaderRecord) {
    this.#client = new AxiosFetcher(url, { headers }).axiosInstance;
    attachMrvHeaderInterceptor(this.#client);
  }

  async post(body: object, options: PostOptions = {}): Promise<AxiosResponse<GqlReply>> {
    const askedAt = steadyNow();
    const answer = await this.#client.post('', body, { timeout: DEFAULT_TIMEOUT, ...options });
    requireNoPage(answer.data);
    noteTime(answer.headers.date, askedAt);
    return answer;
  }
}

export const getBaseUrl = (): string => Config.getMrvApiUrl();

export const getSwapEndpoint = lazy(
  () => new Endpoint(Config.getMrvSwapUrl(), { 'x-api-key': Config.getMrvSwapToken() }),
);

import type { AxiosFetcher, QueryParameters } from '@/services/http/axiosFetcher';
import type { MrvLogService } from '@/services/tracking/logService';
import { ServiceName } from '@/services/tracking/logServiceTracker';

interface LogOptions {
  vendor?: string;
  baseUrl?: string;
}

interface RequestLog {
  /** How the log calls the request. */
  eventType: string;
}

/** A REST client that tells the maker's log service of each request, and how it ended. */
export class MrvLogFetcher {
  constructor(
    private readonly logger: Pick<MrvLogService, 'safeLog'>,
    private readonly fetcher: Pick<AxiosFetcher, 'get' | 'delete' | 'post' | 'put'>,
    private readonly logOptions: LogOptions = {},
  ) {}

  get = <T>(path: string, params: QueryParameters | undefined, log: RequestLog): Promise<T> =>
    this.logWrapper(this.fetcher.get<T>(path, params), path, params, log);

  delete = <T>(path: string, params: QueryParameters | undefined, log: RequestLog): Promise<T> =>
    this.logWrapper(this.fetcher.delete<T>(path, params), path, params, log);

  post = <T>(path: string, body: unknown, log: RequestLog): Promise<T> =>
    this.logWrapper(this.fetcher.post<T>(path, body), path, body, log);

  put = <T>(path: string, body: unknown, log: RequestLog): Promise<T> =>
    this.logWrapper(this.fetcher.put<T>(path, body), path, body, log);

  /** Logging runs in the background. */
  async logWrapper<T>(running: Promise<T>, path: string, request: unknown, log: RequestLog): Promise<T> {
    try {
      const response = await running;
      void this.logger.safeLog(this.mapLogRequest(path, log, { request, response }));
      return response;
    } catch (error) {
      void this.logger.safeLog(this.mapLogRequest(path, log, { request, error }));
      throw error;
    }
  }

  mapLogRequest(path: string, { eventType }: RequestLog, exchange: Record<string, unknown>) {
    const { vendor, baseUrl = '' } = this.logOptions;
    return {
      service: ServiceName.API_LOG,
      eventType,
      payload: {
        eventProperties: { url: baseUrl + path, vendor, ...exchange },
        superProperties: {},
        eventTime: Date.now(),
      },
    };
  }
}

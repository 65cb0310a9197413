/*
 * Passes REST requests to an injected fetcher and writes a log entry once each has settled. The
 * methods for the HTTP verbs start the request and hand the running promise to logWrapper. That
 * awaits it, logs the request with its response or error, and passes the outcome on unchanged. The
 * entries share the vendor and base URL given at construction.
 */
import type { AxiosFetcher, QueryParameters } from '@/services/http/axiosFetcher';
import type { MrvLogService } from '@/services/tracking/logService';
import { ServiceName } from '@/services/tracking/logServiceTracker';

interface LogOptions {
  vendor?: string;
  baseUrl?: string;
}

interface RequestLog {
  /** The name of the request in the log. */
  eventType: string;
}

/** A REST client that reports each request and its outcome to the maker's log service. */
export class MrvLogFetcher {
  constructor(
    private readonly logger: Pick<MrvLogService, 'safeLog'>,
    private readonly fetcher: Pick<AxiosFetcher, 'get' | 'delete' | 'post' | 'put'>,
    private readonly logOptions: LogOptions = {},
  ) {}

  get = (path: string, params: QueryParameters | undefined, log: RequestLog): Promise<unknown> =>
    this.logWrapper(this.fetcher.get(path, params), path, params, log);

  delete = (path: string, params: QueryParameters | undefined, log: RequestLog): Promise<unknown> =>
    this.logWrapper(this.fetcher.delete(path, params), path, params, log);

  post = (path: string, body: unknown, log: RequestLog): Promise<unknown> =>
    this.logWrapper(this.fetcher.post(path, body), path, body, log);

  put = (path: string, body: unknown, log: RequestLog): Promise<unknown> =>
    this.logWrapper(this.fetcher.put(path, body), path, body, log);

  /** Logging runs in the background. */
  async logWrapper<T>(running: Promise<T>, path: string, request: unknown, log: RequestLog): Promise<T> {
    try {
      const response = await running;
      // Not awaited, so a slow log service can't delay the response.
      void this.logger.safeLog(this.mapLogRequest(path, log, { request, response }));
      return response;
    } catch (error) {
      void this.logger.safeLog(this.mapLogRequest(path, log, { request, error }));
      // Callers must see the same failure as without logging.
      throw error;
    }
  }

  /**
   * The time is that of the outcome, not of the start. The base URL and path are joined as they
   * are, so one of them must bring the slash.
   */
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

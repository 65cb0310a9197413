import { Config } from '@/platform/config/config';
import { AxiosFetcher } from '@/services/http/axiosFetcher';
import { attachMrvHeaderInterceptor } from '@/services/http/makerHeaders';
import { lazy } from '@/utils/singleton';
import type { LogBody } from './logServiceTracker';

export class MrvLogService {
  readonly #fetcher: AxiosFetcher;

  constructor() {
    this.#fetcher = new AxiosFetcher(Config.getCashOutUrl(), {
      headers: { token: Config.getCashOutApiKey(), 'Content-Type': 'application/json' },
    });
    attachMrvHeaderInterceptor(this.#fetcher.axiosInstance);
  }

  /** If a log entry can't be sent, it is dropped. */
  async safeLog(body: LogBody): Promise<void> {
    try {
      await this.#fetcher.post('/log', body);
    } catch (error) {
      console.warn('MrvLogService.safeLog >> error=', error);
    }
  }
}

export const getMrvLogService = lazy(() => new MrvLogService());

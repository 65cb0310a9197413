import { Config } from '@/platform/config/config';
import { AxiosFetcher } from '@/services/http/axiosFetcher';
import { attachMrvHeaderInterceptor } from '@/services/http/makerHeaders';
import { initOnce } from '@/utils/singleton';

export class PromotionBannerService {
  readonly #fetcher = new AxiosFetcher(Config.getMrvApiUrl(), {
    headers: { 'x-token': Config.getMrvApiToken(), 'content-type': 'application/json' },
  });

  constructor() {
    attachMrvHeaderInterceptor(this.#fetcher.axiosInstance);
  }

  /** The page of a card's promotion, when there is one. */
  async getPromotionUrl(cardId: string): Promise<string | undefined> {
    try {
      const { data } = await this.#fetcher.get<{ data?: string }>('/promo/coupons', { cardId });
      return data;
    } catch (error) {
      console.warn(`PromotionBannerService.getPromotionUrl >>> Error: ${JSON.stringify(error)}`);
      throw new Error('');
    }
  }
}

export const { init: initPromotionBannerService, get: getPromotionBannerService } = initOnce(
  () => new PromotionBannerService(),
  'PromotionBannerService is uninitialized.',
);

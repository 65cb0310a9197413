/*
 * Fetches the address of a card's promotion page. The first request loads and builds the HTTP
 * client, which later ones share. An error on the way is logged and replaced by a new one, so
 * callers can't tell causes apart.
 */
import * as v from 'valibot';
import { Config } from '@/platform/config/config';
import type { AxiosFetcher } from '@/services/http/axiosFetcher';
import { attachMrvHeaderInterceptor } from '@/services/http/makerHeaders';
import { maybe, readAnswer } from '@/utils/schema';
import { initOnce } from '@/utils/singleton';

const coupon = v.object({ data: maybe(v.string()) });

export class PromotionBannerService {
  #fetcher: AxiosFetcher | undefined;

  /** Created for the first request: the service exists from the start, which shouldn't wait for a network library. */
  async #getFetcher(): Promise<AxiosFetcher> {
    const { AxiosFetcher } = await import('@/services/http/axiosFetcher');
    // Checked after the import, not before: two early requests may both wait there. Nothing is
    // awaited between this check and the assignment, so the second finds the first one's client,
    // and the interceptor is attached once.
    if (!this.#fetcher) {
      this.#fetcher = new AxiosFetcher(Config.getMrvApiUrl(), {
        headers: { 'x-token': Config.getMrvApiToken(), 'content-type': 'application/json' },
      });
      attachMrvHeaderInterceptor(this.#fetcher.axiosInstance);
    }
    return this.#fetcher;
  }

  /** The page of a card's promotion, if there is one. */
  async getPromotionUrl(cardId: string): Promise<string | undefined> {
    try {
      const fetcher = await this.#getFetcher();
      return readAnswer(coupon, await fetcher.get('/promo/coupons', { cardId }), 'the promotion').data;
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

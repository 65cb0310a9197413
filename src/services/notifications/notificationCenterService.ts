/** The maker's messages to users, and the addresses that it sends notifications about. */
import * as v from 'valibot';
import { coinTypeToCoinMap } from '@/coins/coins.table';
import { Config } from '@/platform/config/config';
import { AxiosFetcher } from '@/services/http/axiosFetcher';
import { attachMrvHeaderInterceptor } from '@/services/http/makerHeaders';
import type { RegisterableWalletEntity } from '@/services/wallets/registerableWallet';
import { notification, type WalletType } from '@/state/notify';
import { WalletModeMapper } from '@/utils/cardId';
import { listOf, maybe, type Read, readAnswer } from '@/utils/schema';
import { lazy } from '@/utils/singleton';

/**
 * `data` may be missing, so callers have to handle a reply without any list.
 */
const reply = v.object({ data: maybe(listOf('notifications', notification)) });

/**
 * Both requests go through one fetcher, which must already carry the token and the interceptor:
 * nothing is added here.
 */
export class NotificationCenterService {
  readonly #fetcher: AxiosFetcher;

  constructor(fetcher: AxiosFetcher) {
    this.#fetcher = fetcher;
  }

  /** The newest first. Only messages delivered before `startTime`, which is in seconds. */
  async getNotifications(
    deviceId: string,
    limit: number,
    startTime?: number | null,
    walletTypes?: readonly WalletType[],
  ): Promise<Read<typeof reply>> {
    try {
      // A `startTime` of null is turned into undefined, while 0 is kept. Two wallet types "a" and
      // "b" are sent as the single text "a,b".
      const answer = await this.#fetcher.get('/notification-center/notifications', {
        deviceId,
        startTime: startTime ?? undefined,
        limit,
        walletTypes: walletTypes?.join(','),
      });
      // Read inside the `try`, so that an answer of the wrong shape is logged just like a failed
      // request.
      return readAnswer(reply, answer, 'the notification center');
    } catch (error) {
      console.warn(`NotificationCenterService.getNotifications >>> Error: ${JSON.stringify(error)}`);
      // Passed on after logging, so that the caller can tell a failure from an empty list.
      throw error;
    }
  }

  registerAddresses({
    deviceId,
    cardWallets,
  }: {
    deviceId: string;
    cardWallets: RegisterableWalletEntity[];
  }) {
    // The mapping runs before the request. The post's promise is returned as it is, so its errors
    // reach the caller without being logged here.
    const cards = RegisterCardMapper.mapFromRegisterableWallets(cardWallets);
    return this.#fetcher.post('/subscribe/card', { deviceId, cards });
  }
}

export const RegisterCardMapper = {
  mapFromRegisterableWallets: (cards: RegisterableWalletEntity[]) =>
    cards.map(({ cardId, wallets }) => ({
      cardId,
      walletMode: WalletModeMapper.mapFromCardId(cardId),
      wallets: wallets.flatMap(({ coinType, addresses }) => {
        // The backend is told a coin's name, not its `coinType`. A wallet whose coin isn't in the
        // map is left out, but its card is still sent, if need be with an empty list of wallets.
        const network = coinTypeToCoinMap[coinType]?.name;
        return network ? [{ network, addresses }] : [];
      }),
    })),
};

/**
 * The configuration is read when the service is created, not when this module is imported.
 */
export const getNotificationCenterService = lazy(() => {
  const headers = { token: Config.getMrvApiToken(), 'content-type': 'application/json' };
  const fetcher = new AxiosFetcher(Config.getCashOutUrl(), { headers });
  attachMrvHeaderInterceptor(fetcher.axiosInstance);
  return new NotificationCenterService(fetcher);
});

/** Messages that the maker publishes to the users of the application, and for which addresses it watches. */
import { coinTypeToCoinMap } from '@/coins/coins.table';
import { Config } from '@/platform/config/config';
import { AxiosFetcher } from '@/services/http/axiosFetcher';
import { attachMrvHeaderInterceptor } from '@/services/http/makerHeaders';
import type { RegisterableWalletEntity } from '@/services/wallets/registerableWallet';
import type { Notification, WalletType } from '@/state/notify';
import { WalletModeMapper } from '@/utils/cardId';
import { lazy } from '@/utils/singleton';
import { messageOf } from '@/utils/texts';

interface DeliveredNotification extends Omit<Notification, 'id'> {
  id: number | string;
}

export class NotificationCenterService {
  readonly #fetcher: AxiosFetcher;

  constructor(fetcher: AxiosFetcher) {
    this.#fetcher = fetcher;
  }

  /** The newest first. `startTime` in seconds: what was delivered before it. */
  async getNotifications(
    deviceId: string,
    limit: number,
    startTime?: number | null,
    walletTypes?: readonly WalletType[],
  ): Promise<{ data?: DeliveredNotification[] }> {
    try {
      return await this.#fetcher.get('/notification-center/notifications', {
        deviceId,
        startTime: startTime ?? undefined,
        limit,
        walletTypes: walletTypes?.join(','),
      });
    } catch (error) {
      console.warn(`NotificationCenterService.getNotifications >>> Error: ${JSON.stringify(error)}`);
      throw new Error(messageOf(error));
    }
  }

  registerAddresses({
    deviceId,
    cardWallets,
  }: {
    deviceId: string;
    cardWallets: RegisterableWalletEntity[];
  }) {
    const cards = RegisterCardMapper.mapFromRegisterableWallets(cardWallets);
    return this.#fetcher.post<void>('/subscribe/card', { deviceId, cards });
  }
}

export const RegisterCardMapper = {
  mapFromRegisterableWallets: (cards: RegisterableWalletEntity[]) =>
    cards.map(({ cardId, wallets }) => ({
      cardId,
      walletMode: WalletModeMapper.mapFromCardId(cardId),
      wallets: wallets.flatMap(({ coinType, addresses }) => {
        const network = coinTypeToCoinMap[coinType]?.name;
        return network ? [{ network, addresses }] : [];
      }),
    })),
};

export const getNotificationCenterService = lazy(() => {
  const headers = { token: Config.getMrvApiToken(), 'content-type': 'application/json' };
  const fetcher = new AxiosFetcher(Config.getCashOutUrl(), { headers });
  attachMrvHeaderInterceptor(fetcher.axiosInstance);
  return new NotificationCenterService(fetcher);
});

/** The backend counts them; here they are names. */
export const mapFormattedNotifications = (data: readonly DeliveredNotification[] = []): Notification[] =>
  data.map(notification => ({ ...notification, id: String(notification.id) }));

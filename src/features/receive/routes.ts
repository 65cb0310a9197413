import type { AddressEntity } from '@/coins/addressEntity';
import type { CoinType } from '@/coins/coinType.table';
import { screens } from '@/features/navigation/screens';

export interface ReceiveRoutes {
  /** With an address, only that one is shown. */
  RECEIVE: { coinType: CoinType; addressEntity?: AddressEntity };
  RECEIVE_SELECT_COIN: undefined;
}

export const receiveScreens = screens<ReceiveRoutes>({
  RECEIVE: async () => (await import('./ReceiveScreen')).ReceiveScreen,
  RECEIVE_SELECT_COIN: async () =>
    (await import('./SoftwareWalletReceiveSelectCoin')).SoftwareWalletReceiveSelectCoin,
});

import type { AddressEntity } from '@/coins/addressEntity';
import type { CoinType } from '@/coins/coinType.table';
import { screens } from '@/features/navigation/screens';

export interface ReceiveRoutes {
  RECEIVE: {
    coinType: CoinType;
    /** Only this one is shown. */
    addressEntity?: AddressEntity;
    /** To the page that needs the coin. Otherwise, it leads to the wallet. */
    doneGoesBack?: boolean;
  };
  RECEIVE_SELECT_COIN: undefined;
}

export const receiveScreens = screens<ReceiveRoutes>({
  RECEIVE: async () => (await import('./ReceiveScreen')).ReceiveScreen,
  RECEIVE_SELECT_COIN: async () =>
    (await import('./SoftwareWalletReceiveSelectCoin')).SoftwareWalletReceiveSelectCoin,
});

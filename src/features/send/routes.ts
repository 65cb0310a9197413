/*
 * Ties the parameters of the send screens to their loaders. Dynamic imports put off loading a
 * screen's module until its loader is called.
 */
import type { AddressEntity } from '@/coins/addressEntity';
import type { CoinType } from '@/coins/coinType.table';
import { screens } from '@/features/navigation/screens';

export interface SendRoutes {
  SEND: { coinType: CoinType; addressEntity?: AddressEntity };
  SEND_SELECT_COIN: undefined;
}

export const sendScreens = screens<SendRoutes>({
  SEND: async () => (await import('./SendScreen')).SendScreen,
  SEND_SELECT_COIN: async () => (await import('./SendSelectCoinScreen')).SendSelectCoinScreen,
});

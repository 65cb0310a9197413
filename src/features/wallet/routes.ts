/*
 * Registers the wallet's route to choosing a coin to send, importing its screen on demand.
 */
import { screens } from '@/features/navigation/screens';

export interface WalletRoutes {
  SEND_SELECT_COIN: undefined;
}

export const walletScreens = screens<WalletRoutes>({
  SEND_SELECT_COIN: async () =>
    (await import('@/features/selectCoin/SendSelectCoinScreen')).SendSelectCoinScreen,
});

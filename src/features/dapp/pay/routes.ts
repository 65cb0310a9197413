/*
 * Registers the payment screen with its link as parameter and imports its code lazily.
 */
import { screens } from '@/features/navigation/screens';

export interface PayRoutes {
  WALLET_CONNECT_PAY: { paymentLink: string };
}

export const payScreens = screens<PayRoutes>({
  WALLET_CONNECT_PAY: async () => (await import('./WalletConnectPay')).WalletConnectPay,
});

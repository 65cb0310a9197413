import type { NavigatorScreenParams } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { CoinType } from '@/coins/coinType.table';
import { screens } from '@/features/navigation/screens';

/** Inside of the purchase: from the amount to the vendor's page. */
export interface PurchaseStackRoutes {
  /** With the coin that somebody wants, if it is a certain one. */
  EXCHANGE_PURCHASE: { defaultCoinType?: CoinType } | undefined;
  ExchangeFiatPayment: undefined;
  /** Which address gets the coins. */
  ExchangeFromAddress: { title: string; type: string };
}

export type PurchaseNavigationProp = NativeStackNavigationProp<
  Pick<PurchaseStackRoutes, keyof PurchaseStackRoutes>
>;

export interface PurchaseRoutes {
  EXCHANGE_PURCHASE_NAVIGATOR: NavigatorScreenParams<PurchaseStackRoutes> | undefined;
}

export const purchaseScreens = screens<PurchaseRoutes>({
  EXCHANGE_PURCHASE_NAVIGATOR: async () => (await import('./PurchaseNavigator')).PurchaseNavigator,
});

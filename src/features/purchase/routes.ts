import type { NavigatorScreenParams } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { CoinType } from '@/coins/coinType.table';
import { screens } from '@/features/navigation/screens';

/** The purchase screens, from the form to the provider's payment page. */
export interface PurchaseStackRoutes {
  /** `defaultCoinType` is the coin that the user wants to buy, if it is already known. */
  EXCHANGE_PURCHASE: { defaultCoinType?: CoinType } | undefined;
  ExchangeFiatPayment: undefined;
  /** Selects the address that receives the coins. */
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

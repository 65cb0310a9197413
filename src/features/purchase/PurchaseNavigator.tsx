/*
 * Builds the native stack for the purchase pages and wraps each of them in the shared page
 * boundary. Loading the module also starts the purchase sagas, which the pages depend on for their
 * actions.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { withPageBoundary } from '@/features/navigation/PageBoundary';
import { noHeaderScreenOptions } from '@/features/navigation/screenOptions';
import { pagesOf } from '@/features/navigation/screens';
import { RouteName } from '@/utils/routeName.table';
import { ExchangeFiatPaymentScreen } from './ExchangeFiatPaymentScreen';
import { ExchangeFromAddressScreen } from './ExchangeFromAddressScreen';
import { ExchangeScreen } from './ExchangeScreen';
import { servePurchases } from './purchaseSagas';
import type { PurchaseStackRoutes } from './routes';

const Stack = createNativeStackNavigator<Pick<PurchaseStackRoutes, keyof PurchaseStackRoutes>>();

/**
 * Typed by the route map, which ties the page names here to the declared purchase routes.
 */
const pages = pagesOf<PurchaseStackRoutes>({
  EXCHANGE_PURCHASE: ExchangeScreen,
  [RouteName.EXCHANGE_FIAT_PAYMENT]: ExchangeFiatPaymentScreen,
  [RouteName.EXCHANGE_FROM_ADDRESS]: ExchangeFromAddressScreen,
});

// Runs when the module is first evaluated, thus before any page of this stack can mount and
// dispatch.
servePurchases();

export function PurchaseNavigator() {
  return (
    <Stack.Navigator
      screenOptions={{ ...noHeaderScreenOptions, animation: 'slide_from_right' }}
      screenLayout={withPageBoundary}
    >
      {pages.map(([name, component]) => (
        <Stack.Screen key={name} name={name} component={component} />
      ))}
    </Stack.Navigator>
  );
}

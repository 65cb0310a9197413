import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { withPageBoundary } from '@/features/navigation/PageBoundary';
import { noHeaderScreenOptions } from '@/features/navigation/screenOptions';
import { RouteName } from '@/utils/routeName.table';
import { ExchangeFiatPaymentScreen } from './ExchangeFiatPaymentScreen';
import { ExchangeFromAddressScreen } from './ExchangeFromAddressScreen';
import { ExchangeScreen } from './ExchangeScreen';
import { servePurchases } from './purchaseSagas';
import type { PurchaseStackRoutes } from './routes';

const Stack = createNativeStackNavigator<Pick<PurchaseStackRoutes, keyof PurchaseStackRoutes>>();

servePurchases();

export function PurchaseNavigator() {
  return (
    <Stack.Navigator
      screenOptions={{ ...noHeaderScreenOptions, animation: 'slide_from_right' }}
      screenLayout={withPageBoundary}
    >
      <Stack.Screen name={RouteName.EXCHANGE_PURCHASE} component={ExchangeScreen} />
      <Stack.Screen name={RouteName.EXCHANGE_FIAT_PAYMENT} component={ExchangeFiatPaymentScreen} />
      <Stack.Screen name={RouteName.EXCHANGE_FROM_ADDRESS} component={ExchangeFromAddressScreen} />
    </Stack.Navigator>
  );
}

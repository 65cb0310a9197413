import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { withPageBoundary } from '@/features/navigation/PageBoundary';
import { noHeaderScreenOptions } from '@/features/navigation/screenOptions';
import { RouteName } from '@/utils/routeName.table';
import { AddressBookList } from './AddressBookList';
import { AddressBookPage } from './AddressBookPage';
import type { ContactRoutes } from './routes';

const Stack = createNativeStackNavigator<Pick<ContactRoutes, keyof ContactRoutes>>();

export function AddressBookStackNavigator() {
  return (
    <Stack.Navigator screenOptions={noHeaderScreenOptions} screenLayout={withPageBoundary}>
      <Stack.Screen name={RouteName.ADDRESS_BOOK_LIST} component={AddressBookList} />
      <Stack.Screen name={RouteName.ADDRESS_BOOK_MANAGE_LIST} component={AddressBookList} />
      <Stack.Screen name={RouteName.ADDRESS_BOOK_PAGE} component={AddressBookPage} />
    </Stack.Navigator>
  );
}

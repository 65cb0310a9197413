/*
 * Builds the address book's own stack from a table of route names and components. The stack draws
 * no headers, as the pages receive their titles themselves.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { withPageBoundary } from '@/features/navigation/PageBoundary';
import { noHeaderScreenOptions } from '@/features/navigation/screenOptions';
import { pagesOf } from '@/features/navigation/screens';
import { AddressBookList } from './AddressBookList';
import { AddressBookPage } from './AddressBookPage';
import type { ContactRoutes } from './routes';

/**
 * Pick turns the interface into a mapped type, which TypeScript accepts as a param list with
 * string keys; an interface lacks the implicit index signature.
 */
const Stack = createNativeStackNavigator<Pick<ContactRoutes, keyof ContactRoutes>>();

/**
 * Both list routes share one component; their params decide how it behaves.
 */
const pages = pagesOf<ContactRoutes>({
  ADDRESS_BOOK_LIST: AddressBookList,
  ADDRESS_BOOK_MANAGE_LIST: AddressBookList,
  ADDRESS_BOOK_PAGE: AddressBookPage,
});

export function AddressBookStackNavigator() {
  return (
    <Stack.Navigator screenOptions={noHeaderScreenOptions} screenLayout={withPageBoundary}>
      {pages.map(([name, component]) => (
        <Stack.Screen key={name} name={name} component={component} />
      ))}
    </Stack.Navigator>
  );
}

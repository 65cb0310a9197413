/*
 * Gives screens callbacks that open the address book's list or a contact's page. Two of them start
 * from the root navigator and name the address book along with the screen inside it, and the third
 * moves within the address book's own stack. The callbacks stay the same until the navigation
 * object changes, so they can be dependencies of other hooks.
 */
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useCallback } from 'react';
import type { ContactListParams, ContactPageParams, ContactRoutes } from '@/features/addressBook/routes';
import { useRootNavigation } from '@/features/navigation/hooks';
import { usePageNavigation } from '@/ui/hooks/usePageNavigation';
import { RouteName } from '@/utils/routeName.table';

/** Navigation between the pages of the address book. */
export const useAddressBookNavigation = () =>
  usePageNavigation<NativeStackNavigationProp<Pick<ContactRoutes, keyof ContactRoutes>>>();

export function useNavigateToAddressBookList() {
  const navigation = useRootNavigation();
  return useCallback(
    (params: ContactListParams) =>
      navigation.navigate(RouteName.ADDRESS_BOOK, { screen: RouteName.ADDRESS_BOOK_LIST, params }),
    [navigation],
  );
}

/**
 * Takes the same parameters as the hook below, but works from outside the address book, where its
 * pages can't be named directly.
 */
export function useNavigateToAddressBookPageFromSend() {
  const navigation = useRootNavigation();
  return useCallback(
    (params: ContactPageParams) =>
      navigation.navigate(RouteName.ADDRESS_BOOK, { screen: RouteName.ADDRESS_BOOK_PAGE, params }),
    [navigation],
  );
}

/** Opens a contact's page from the list of contacts. */
export function useNavigateToAddressBookPage() {
  const navigation = useAddressBookNavigation();
  return useCallback(
    (params: ContactPageParams) => navigation.navigate(RouteName.ADDRESS_BOOK_PAGE, params),
    [navigation],
  );
}

import { useNavigation, useRoute } from '@react-navigation/native';
import { useCallback } from 'react';
import type { CoinType } from '@/coins/coinType.table';
import { type RootNavigationProp, useRootNavigation } from '@/features/navigation/hooks';
import type { ContactAddress } from '@/state/addressBook';
import { RouteName } from '@/utils/routeName.table';

export interface ContactListParams {
  title?: string;
  /** Only contacts that serve this coin. */
  coinType?: CoinType;
  /** Takes the picked contact; without it the list is for looking after contacts. */
  onSelectContactAddress?: (contact: ContactAddress) => void;
}

export interface ContactPageParams {
  /** An existing contact. */
  id?: string;
  /** What a new one begins with. */
  coinType?: CoinType;
  address?: string;
  memo?: string;
}

export const useAddressBookNavigation = () => useNavigation<RootNavigationProp>();

export const useAddressBookRoute = <Params extends object>() =>
  useRoute() as { name: string; params?: Params };

function useOpen<Params extends object>(screen: RouteName) {
  const navigation = useRootNavigation();
  return useCallback(
    (params: Params) => navigation.navigate(RouteName.ADDRESS_BOOK, { screen, params }),
    [navigation, screen],
  );
}

export const useNavigateToAddressBookList = () => useOpen<ContactListParams>(RouteName.ADDRESS_BOOK_LIST);

export const useNavigateToAddressBookPageFromSend = () =>
  useOpen<ContactPageParams>(RouteName.ADDRESS_BOOK_PAGE);

/** From the list of contacts. */
export function useNavigateToAddressBookPage() {
  const navigation = useAddressBookNavigation();
  return useCallback(
    (params: ContactPageParams) => navigation.navigate(RouteName.ADDRESS_BOOK_PAGE, params),
    [navigation],
  );
}

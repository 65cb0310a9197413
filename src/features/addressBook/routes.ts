import type { NavigatorScreenParams } from '@react-navigation/native';
import type { CoinType } from '@/coins/coinType.table';
import { screens } from '@/features/navigation/screens';
import type { ContactAddress } from '@/state/addressBook';

export interface ContactListParams {
  title?: string;
  /** Only contacts that serve this coin. */
  coinType?: CoinType;
  /** The payment can't carry a memo or tag, so contacts that need one are left out. */
  isWithoutMemo?: boolean;
  /** Takes the picked contact; without it the list is for looking after contacts. */
  onSelectContactAddress?: (contact: ContactAddress) => void;
}

export interface ContactPageParams {
  /** An existing contact. */
  id?: string;
  /** What a new one begins with. */
  coinType?: CoinType;
  address?: string;
  memo?: string | undefined;
}

/** Inside of the address book's own navigator. */
export interface ContactRoutes {
  ADDRESS_BOOK_LIST: ContactListParams | undefined;
  ADDRESS_BOOK_MANAGE_LIST: ContactListParams | undefined;
  ADDRESS_BOOK_PAGE: ContactPageParams | undefined;
}

export interface AddressBookRoutes {
  ADDRESS_BOOK: NavigatorScreenParams<ContactRoutes> | undefined;
}

export const addressBookScreens = screens<AddressBookRoutes>({
  ADDRESS_BOOK: async () => (await import('./AddressBookStackNavigator')).AddressBookStackNavigator,
});

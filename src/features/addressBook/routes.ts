import type { NavigatorScreenParams } from '@react-navigation/native';
import type { CoinType } from '@/coins/coinType.table';
import { screens } from '@/features/navigation/screens';
import type { ContactAddress } from '@/state/addressBook';

export interface ContactListParams {
  title?: string;
  /** Only show contacts with an address for this coin. */
  coinType?: CoinType;
  /** The payment can't carry a memo or tag, so contacts that need one are left out. */
  isWithoutMemo?: boolean;
  /** Called with the selected contact. Without it, the list is for editing contacts. */
  onSelectContactAddress?: (contact: ContactAddress) => void;
}

export interface ContactPageParams {
  /** The contact to edit. Undefined for a new one. */
  id?: string;
  /** Initial values of a new contact. */
  coinType?: CoinType;
  address?: string;
  memo?: string | undefined;
  /** Called with the memo of a new contact, if it has one and still is at the given address. */
  onMemoSaved?: (memo: string) => void;
}

/** Screens of the address book's own navigator. */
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

/*
 * Draws the rows for contacts, custom networks and the fiat currency. Contacts and networks open
 * pages, while the currency row dispatches an action that asks for a modal and shows the current
 * symbol as its value. As in the other sections, the key of the pressed row selects the function
 * in `open`.
 */
import { useRootNavigation } from '@/features/navigation/hooks';
import { useNavigateToAddressBookList } from '@/features/recipient/addressBookNavigation';
import { useIsQuendalionM } from '@/state/currentCard';
import { flowActions } from '@/state/flow';
import { getStore } from '@/state/store';
import { useFiatSymbol } from '@/ui/numbers/useFiatSymbol';
import { SettingOptionListView } from '@/ui/settingRows/SettingOptionListView';
import { SettingIconType } from '@/ui/settingRows/SettingOptionView';
import { RouteName } from '@/utils/routeName.table';

/**
 * Shared by the two rows that lead to a page. It stands outside the component, so it is the same
 * object on every render.
 */
const rightIcon = { iconType: SettingIconType.ARROW };

/** The settings section for contacts, custom networks and the currency. */
export function DisplayOptionsContainer() {
  const navigation = useRootNavigation();
  const openContacts = useNavigateToAddressBookList();
  const open = {
    // Wrapped so that the list is opened with an empty object, without any particular options.
    AddressBook: () => openContacts({}),
    CustomNetwork: () => navigation.navigate(RouteName.MANAGE_CUSTOM_NETWORK),
    ChangeFiat: () => getStore().dispatch(flowActions.selectFiatCurrencyModalShown()),
  };
  // Two hooks run inside the options, for the network row's `hidden` and for the currency's
  // `value`. Both have to be called on every render, so don't put these rows behind a condition.
  return (
    <SettingOptionListView<keyof typeof open>
      options={{
        titleKey: 'settings_title_display',
        items: [
          {
            key: 'AddressBook',
            titleKey: 'settings_title_addressBook',
            leftIcon: { iconType: SettingIconType.ADDRESS_BOOK },
            rightIcon,
          },
          {
            key: 'CustomNetwork',
            titleKey: 'settings_title_customNetworks',
            leftIcon: { iconType: SettingIconType.CUSTOM_NETWORKS },
            rightIcon,
            hidden: useIsQuendalionM(),
          },
          {
            key: 'ChangeFiat',
            titleKey: 'settings_title_switchFiat',
            value: useFiatSymbol(),
            leftIcon: { iconType: SettingIconType.CHANGE_FIAT },
          },
        ],
      }}
      onOptionClicked={({ key }) => open[key]()}
    />
  );
}

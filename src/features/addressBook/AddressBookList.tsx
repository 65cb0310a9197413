/*
 * Lists the stored contacts behind a search field and serves two flows with one component. If the
 * route brings a selection callback, a press hands the contact over and leaves the screen;
 * otherwise a press opens the contact's form. The stored contacts are narrowed first by what the
 * route asks for and then by the search text. Both results are kept: the header button, the search
 * field and the kind of empty message depend on the first, the rows on the second.
 */
import { useMemo, useState } from 'react';
import { View } from 'react-native';
import { isAddressSameAsEth } from '@/coins/coinType';
import { useRouteParams } from '@/features/navigation/hooks';
import {
  useAddressBookNavigation,
  useNavigateToAddressBookPage,
} from '@/features/recipient/addressBookNavigation';
import {
  isSupportedContactAddressesCoinType,
  isUsableContact,
  useEvmSupportCoinTypes,
} from '@/features/recipient/contactCoins';
import { CoinUtils } from '@/services/coins/coinUtils';
import { type ContactAddress, useContactAddresses } from '@/state/addressBook';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { EmptyState } from '@/ui/list/EmptyState';
import { ListPage } from '@/ui/list/ListPage';
import { CommonModal, useCommonModalRef } from '@/ui/modal/CommonModal';
import SearchBar from '@/ui/search/SearchBar';
import { useFoundItems } from '@/ui/search/useFoundItems';
import { Text } from '@/ui/text/Text';
import { edge, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { ContactRow } from './ContactRow';
import { EvmBanner } from './EvmBanner';
import { NetworkIconView } from './NetworkIconView';

/**
 * Shared by useFoundItems and SearchBar, so both work on the same fields. A memo is not searched.
 */
const SEARCHED = ['label', 'address'];

/** The contacts, to select one or to edit them. */
export function AddressBookList() {
  const { t } = useTranslation();
  const styles = useStyles();
  const navigation = useAddressBookNavigation();
  const openPage = useNavigateToAddressBookPage();
  // Both list routes end up here and either may be opened without params. With the empty object
  // nothing is filtered by coin or memo, and a press edits.
  const { title, coinType, isWithoutMemo, onSelectContactAddress } =
    useRouteParams('ADDRESS_BOOK_LIST', 'ADDRESS_BOOK_MANAGE_LIST') ?? {};
  // The banner opens the modal through this ref. Until the modal has filled it, a press on the
  // banner does nothing.
  const evmModalRef = useCommonModalRef();
  const evmCoinTypes = useEvmSupportCoinTypes();
  const [searchText, setSearchText] = useState('');

  const all = useContactAddresses();
  // Each condition only applies if its param is given. For example, a selection for XTZ with
  // nothing but an ETH contact in the store gives an empty array, and the message for that network
  // is shown.
  const contacts = useMemo(
    () =>
      all.filter(
        contact =>
          // In the settings, any contact can be corrected or deleted.
          (!onSelectContactAddress || isUsableContact(contact)) &&
          (!coinType || isSupportedContactAddressesCoinType(contact.coinType, coinType)) &&
          !(isWithoutMemo && contact.memo),
      ),
    [all, coinType, isWithoutMemo, onSelectContactAddress],
  );
  // Searches the filtered contacts, so that no search text can bring back one that doesn't suit
  // the payment.
  const shown = useFoundItems(contacts, SEARCHED, searchText);
  // The coin of the list is passed on, so the form for the new contact starts with the same
  // network.
  const add = () => openPage({ coinType });

  const press = (contact: ContactAddress) => {
    // Returns before goBack: the list has to stay below the form, which goes back to it after
    // saving or deleting.
    if (!onSelectContactAddress) return openPage({ id: contact.id });
    onSelectContactAddress(contact);
    navigation.goBack();
  };

  // An empty list has two causes. If contacts exist but the search finds none, a short text
  // appears and the search field stays, so the text can be changed. If no contact passed the
  // filter, EmptyState brings its own add button, which is why the header's is hidden then. It
  // names the network only if a coin was asked for and the store has contacts for others. The EVM
  // banner needs a listed contact whose coin passes isAddressSameAsEth, and the route's coin, if
  // given, must pass too.
  return (
    <>
      <ListPage
        titleKey="addressBook_management_title"
        title={title}
        headerEnd={
          contacts.length > 0 && (
            <Touchable aria-label={t('addressBook_btn_add')} hitSlop={10} testID="add_contact" onPress={add}>
              <Icon name="plus" />
            </Touchable>
          )
        }
        task={{ data: shown }}
        searchText={searchText}
        rowRenderer={({ item }) => <ContactRow contact={item} onPress={() => press(item)} />}
        empty={
          contacts.length ? (
            <Text color="text3" style={styles.nothing}>
              {t('addressBook_des_notFound')}
            </Text>
          ) : (
            <EmptyState
              icon="book-user"
              title={
                coinType && all.length
                  ? t('addressBook_title_noneHere', { network: CoinUtils.getNetworkName(coinType) })
                  : t('addressBook_title_hasNothing')
              }
              description={t('addressBook_des_hasNothing')}
              buttonText={t('addressBook_btn_add')}
              onPress={add}
            />
          )
        }
      >
        {contacts.length > 0 && (
          <View style={styles.search}>
            <SearchBar
              list={contacts}
              keys={SEARCHED}
              searchText={searchText}
              placeholder={t('addressBook_search')}
              onChangeSearchText={setSearchText}
            />
          </View>
        )}
        {contacts.some(
          contact => isAddressSameAsEth(contact.coinType) && isAddressSameAsEth(coinType ?? contact.coinType),
        ) && (
          <EvmBanner
            onPress={() =>
              evmModalRef.current?.showModal({
                title: t('addressBook_evm_title'),
                content: t('addressBook_evm_des'),
              })
            }
          />
        )}
      </ListPage>
      <CommonModal
        modalRef={evmModalRef}
        contentElement={
          <View style={styles.networks}>
            {evmCoinTypes.map(network => (
              <NetworkIconView key={network} network={network} />
            ))}
          </View>
        }
      />
    </>
  );
}

const useStyles = makeStyles(() => ({
  search: { paddingHorizontal: edge.card, paddingVertical: space.s },
  nothing: { textAlign: 'center', padding: space.xl },
  networks: { flexDirection: 'row', flexWrap: 'wrap', gap: space.xs },
}));

/*
 * Lists the wallet's addresses for the coin being bought and lets the user pick the one that
 * receives it. The coin and the current choice come from the exchange form in the store, and the
 * new choice goes back there, so the page that opened this one gets no result through navigation.
 */
import { useDispatch } from 'react-redux';
import { useRouteParams } from '@/features/navigation/hooks';
import { useOneWalletByFilter } from '@/services/wallets/walletHooks';
import { useTypedSelector } from '@/state/hooks';
import { AddressChoice } from '@/ui/addressPicker/AddressChoice';
import { useMapAddressProps } from '@/ui/addressPicker/useMapAddressProps';
import { usePageNavigation } from '@/ui/hooks/usePageNavigation';
import { useShownCoins } from '@/ui/hooks/useShownCoins';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { ListPage } from '@/ui/list/ListPage';
import { useFiatSymbol } from '@/ui/numbers/useFiatSymbol';
import { Text } from '@/ui/text/Text';
import { purchaseFormActions } from './purchaseFormActions';

/** Selects the address that receives the coins. */
export function ExchangeFromAddressScreen() {
  const { t } = useTranslation();
  const navigation = usePageNavigation();
  const dispatch = useDispatch();
  const { title } = useRouteParams('ExchangeFromAddress');
  // The stored address marks the selected row. The coin may be missing, so each use of it below
  // has a fallback.
  const { to, payoutAddress } = useTypedSelector(state => state.exchange);
  const wallet = useOneWalletByFilter({ coinType: to ? to.coinType : '', includeAllAddresses: false });
  useShownCoins(to ? to.coinType : undefined);
  // Turns an address into the data of a row. Without a wallet there are no rows, and the list
  // shows its text for no address.
  const toRow = useMapAddressProps(wallet);
  const fiatSymbol = useFiatSymbol();
  return (
    <ListPage
      titleKey="purchase_title_coin"
      title={title}
      task={{ data: wallet?.addresses.map(toRow) ?? [] }}
      empty={<Text color="text2">{t('purchase_des_noAddress')}</Text>}
      rowRenderer={({ item }) => (
        <AddressChoice
          item={item}
          fiatSymbol={fiatSymbol}
          isSelected={item.address === payoutAddress}
          onPress={() => {
            // The address and its key ID belong together, so both are stored before the page
            // closes. Setting one alone would leave the form with the key of another address.
            dispatch(purchaseFormActions.setPayoutAddress({ address: item.address }));
            dispatch(purchaseFormActions.setPayoutKeyId(item.keyId));
            navigation.goBack();
          }}
        />
      )}
    />
  );
}

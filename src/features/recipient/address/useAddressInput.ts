import { getStringAsync } from 'expo-clipboard';
import { useMemo, useState } from 'react';
import { AddressValidator } from '@/chains/addressValidator';
import { getMainCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { useRootNavigation } from '@/features/navigation/hooks';
import { cleanAddress, readAddress } from '@/features/qrScan/addressUriParser';
import type { ContactAddress } from '@/state/addressBook';
import { useCardIdV2 } from '@/state/currentCard';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { RouteName } from '@/utils/routeName.table';
import { useNavigateToAddressBookList, useNavigateToAddressBookPageFromSend } from '../addressBookNavigation';
import { useFindContactAddress } from '../contactCoins';
import { useMainCoinName } from '../memo/memoCoins';
import { ToAddressSource } from '../toAddressSource';
import type { AddressInputProps } from './AddressInputView';

interface Options {
  coinType: CoinType;
  address: string;
  setAddress: (address: string, source: ToAddressSource) => void;
  /** Is saved with a new contact. */
  memo?: string;
  /** After its address was taken over. */
  onContactPicked?: (contact: ContactAddress) => void;
}

/** A recipient's field, wired to clipboard, scanner and contacts. */
export function useAddressInput({ coinType, address, setAddress, memo, onContactPicked }: Options) {
  const { t } = useTranslation();
  const navigation = useRootNavigation();
  const openContacts = useNavigateToAddressBookList();
  const openNewContact = useNavigateToAddressBookPageFromSend();
  const cardId = useCardIdV2();
  const latest = useLatestRef({ address, setAddress, onContactPicked });
  const [isAddressInputFocused, setIsAddressInputFocused] = useState(false);
  const mainCoinType = getMainCoin(coinType);
  const contact = useFindContactAddress(mainCoinType, address);
  const network = useMainCoinName(coinType);
  const isValid = useMemo(
    () => address !== '' && AddressValidator.validate(coinType, address, cardId),
    [coinType, address, cardId],
  );

  const scan = () =>
    navigation.navigate(RouteName.ADDRESS_QRCODE_SCANNER, {
      coinType,
      onRead: (text: string) => {
        const scanned = cleanAddress(text);
        if (scanned) latest.current.setAddress(scanned, ToAddressSource.QR_CODE);
      },
    });
  // Builds without a camera have no scanner.
  const canScan = navigation.getState()?.routeNames.includes(RouteName.ADDRESS_QRCODE_SCANNER);

  const props: AddressInputProps = {
    title: t('address'),
    address,
    label: contact?.label ?? '',
    placeholder: t('cmm_enterReceiveAddress'),
    // Nobody is told off in the middle of a word.
    isInputInvalid: address !== '' && !isValid && !isAddressInputFocused,
    errorText: t('send_error_invalidAddress', { network }),
    onChangeText: text => setAddress(readAddress(coinType, text), ToAddressSource.USER_EDIT),
    onClear: () => setAddress('', ToAddressSource.USER_EDIT),
    onPaste: async () => {
      const pasted = readAddress(coinType, await getStringAsync());
      latest.current.setAddress(latest.current.address + pasted, ToAddressSource.PASTE);
    },
    onPressScanQRCode: canScan ? scan : undefined,
    onPressAddressBook: () =>
      openContacts({
        title: t('addressBook_choose_title'),
        coinType: mainCoinType,
        onSelectContactAddress: picked => {
          latest.current.setAddress(picked.address, ToAddressSource.ADDRESS_BOOK);
          latest.current.onContactPicked?.(picked);
        },
      }),
    onPressAddNewContact: () => openNewContact({ coinType: mainCoinType, address, memo }),
    hasAddressBook: true,
    shouldShowAddContactButton: isValid && !contact,
    shouldShowTitleLayout: true,
    isAddressInputFocused,
    setIsAddressInputFocused,
  };
  return { isValid, props };
}

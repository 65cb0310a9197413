import { useMemo, useRef, useState } from 'react';
import { AddressValidator } from '@/chains/addressValidator';
import { findChain } from '@/chains/chains';
import { getMainCoin, hasSameKeys } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { useRootNavigation } from '@/features/navigation/hooks';
import { readComment, readDeposit, readOtherCoin } from '@/features/qrScan/addressUriParser';
import { readAddress } from '@/features/qrScan/readAddress';
import { paste } from '@/platform/clipboard';
import { CoinUtils } from '@/services/coins/coinUtils';
import { type ContactAddress, useContactAddresses } from '@/state/addressBook';
import { useCardIdV2 } from '@/state/currentCard';
import { ON_CLICK_THROTTLE_MS } from '@/ui/button/BaseButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { useThrottle } from '@/utils/hooks/useThrottle';
import { RouteName } from '@/utils/routeName.table';
import { isKeystroke } from '@/utils/texts';
import { useNavigateToAddressBookList, useNavigateToAddressBookPageFromSend } from '../addressBookNavigation';
import { findContactsAt, useAddressName, useFindContactAddress } from '../contactCoins';
import { trimMemo } from '../memo/trimMemo';
import type { useMemoUseCase } from '../memo/useMemoUseCase';
import { ToAddressSource } from '../toAddressSource';
import type { AddressInputProps } from './AddressInputView';
import { isForeign } from './foreignAddress';
import { useOtherCoinText } from './useOtherCoinText';
import { type Recipient, useRecipientRisk } from './useRecipientRisk';

interface Options extends Recipient {
  setAddress: (address: string, source: ToAddressSource, otherCoin?: CoinType) => void;
  /** What the code with this address asks for, on pages that pay another coin. */
  otherCoin?: CoinType;
  /** The memo or tag of the address. With a wrong one, a deposit is lost or goes to somebody else. */
  memo?: Pick<ReturnType<typeof useMemoUseCase>, 'trimmedMemo' | 'setWholeMemo'>;
}

/** A payment link names the memo, like a contact. */
const toPicked = (comment: string) => (comment ? { memo: comment } : undefined);

/** The recipient field with clipboard, scanner and contacts, and with all that is known of the address. */
export function useAddressInput({ setAddress: set, otherCoin, memo, ...recipient }: Options) {
  const { coinType, address } = recipient;
  const { t } = useTranslation();
  const navigation = useRootNavigation();
  const openContacts = useNavigateToAddressBookList();
  const openNewContact = useNavigateToAddressBookPageFromSend();
  const cardId = useCardIdV2();
  const [isAddressInputFocused, setIsAddressInputFocused] = useState(false);
  const mainCoinType = getMainCoin(coinType);
  // Without a memo, money doesn't reach somebody who needs one.
  const name = useAddressName(coinType, address, memo?.trimmedMemo);
  const contact = useFindContactAddress(mainCoinType, address);
  const isSavedElsewhere = !!contact && !hasSameKeys(contact.coinType, coinType);
  const [completed, setCompleted] = useState('');
  const [typed, setTyped] = useState('');
  // A blank that is left of a message stays beside its address: if it vanished, the cursor would jump to the end, and the
  // next press delete the end of the address.
  const shown = address && typed.trim() === address ? typed : address;
  const { loss, doubts } = useRecipientRisk(recipient);
  const otherCoinText = useOtherCoinText(otherCoin);
  const contacts = useContactAddresses();
  const network = CoinUtils.getNetworkName(coinType);
  const isAddress = useMemo(
    () => address !== '' && AddressValidator.validate(coinType, address),
    [coinType, address],
  );
  // Contacts and the recipients of swaps aren't paid by this card.
  const isBeyondCard =
    isAddress && !!recipient.payer && !AddressValidator.validate(coinType, address, cardId);
  const obstacle = loss ?? (isBeyondCard ? t('sendError_cardAddress_des') : undefined);

  /** Whether money may go there: what would certainly be lost can't be sent. */
  const isValid = isAddress && !obstacle;

  /** The last whole address, and the memo that came with it. That memo doesn't fit another address. */
  const given = useRef({ address, memo: memo?.trimmedMemo ?? '' });
  /** The last address that came whole, and what its code asks for. The next code may have the same address. */
  const coded = useRef({ address, otherCoin });
  const setAddress = (
    text: string,
    source: ToAddressSource,
    code = '',
    contact?: Pick<ContactAddress, 'memo'>,
  ) => {
    const isWhole = source !== ToAddressSource.USER_EDIT || !isKeystroke(address, text);
    const next = (isWhole && findChain(coinType)?.toWholeAddress?.(text)) || text;
    if (next !== address) setCompleted(next === text ? '' : next);
    const asked = readOtherCoin(coinType, code);
    if (asked || source !== ToAddressSource.USER_EDIT || !isKeystroke(shown, code))
      coded.current = { address: next, otherCoin: asked };
    set(next, source, next === coded.current.address ? coded.current.otherCoin : undefined);
    const isRead = AddressValidator.validate(coinType, next);
    const picked = contact ?? (isRead ? toPicked(readComment(coinType, code)) : undefined);
    // A letter that is corrected doesn't make it another address. Nor does what is pasted behind it, or its refused code.
    const isOther =
      next !== given.current.address && (isRead || (isWhole && !next.includes(given.current.address)));
    if (!memo || !(isOther || picked)) return;
    const tagsAt = (place: string) =>
      findContactsAt(contacts, mainCoinType, place).map(({ memo: tag = '' }) => trimMemo(tag));
    const [tag = '', ...others] = tagsAt(next);
    const { trimmedMemo } = memo;
    const last = given.current;
    const isTyped = !!trimmedMemo && trimmedMemo !== last.memo && !tagsAt(last.address).includes(trimmedMemo);
    given.current = { address: next, memo: trimMemo(picked?.memo ?? '') };
    // Keeps a memo that the user has typed. Contacts that share an address can't be told apart.
    if (picked) memo.setWholeMemo(given.current.memo);
    else memo.setWholeMemo(isTyped ? undefined : others.length ? '' : tag);
  };
  const latest = useLatestRef({ address, setAddress });

  /** Where no tag can go along, a code with one is refused. */
  const read = (text: string, before?: string) =>
    !memo && readDeposit(coinType, text)?.tag ? text.trim() : readAddress(coinType, text, before);

  const onPaste = useThrottle(
    () =>
      void paste(text => {
        const pasted = read(text);
        if (!pasted) return;
        const whole = findChain(coinType)?.toWholeAddress?.(pasted) ?? pasted;
        // Nor is a message with several addresses a part of one.
        const isPart = !AddressValidator.validate(coinType, whole) && !/\s/.test(pasted);
        latest.current.setAddress(
          isPart ? latest.current.address + pasted : pasted,
          ToAddressSource.PASTE,
          text,
        );
      }),
    ON_CLICK_THROTTLE_MS,
  );

  const scan = () =>
    navigation.navigate(RouteName.ADDRESS_QRCODE_SCANNER, {
      coinType,
      onRead: (text, code) => {
        const scanned = read(text);
        if (scanned) latest.current.setAddress(scanned, ToAddressSource.QR_CODE, code);
      },
    });

  const props: AddressInputProps = {
    title: t('address'),
    address: shown,
    label: name ?? '',
    placeholder: t('cmm_enterReceiveAddress'),
    // Half an address is no error while the user is still typing.
    isInputInvalid: !!obstacle || (address !== '' && !isAddress && !isAddressInputFocused),
    errorText:
      obstacle ??
      t(
        !isAddress && isForeign(coinType, address) ? 'send_error_otherNetwork' : 'send_error_invalidAddress',
        { network },
      ),
    // A digit may also be missing somewhere else.
    doubts: [
      ...(completed && completed === address ? [t('send_des_zeroAdded')] : []),
      ...(otherCoinText && isAddress ? [otherCoinText] : []),
      ...doubts,
    ],
    onChangeText: text => {
      // Only a message has blanks: those that are typed vanish at once.
      setTyped(/\s/.test(shown) ? text : '');
      setAddress(read(text, shown), ToAddressSource.USER_EDIT, text);
    },
    onClear: () => setAddress('', ToAddressSource.USER_EDIT),
    onPaste,
    onPressScanQRCode: scan,
    onPressAddressBook: () =>
      openContacts({
        title: t('addressBook_choose_title'),
        coinType: mainCoinType,
        isWithoutMemo: !memo,
        onSelectContactAddress: picked =>
          latest.current.setAddress(picked.address, ToAddressSource.ADDRESS_BOOK, '', picked),
      }),
    onPressAddNewContact: () =>
      openNewContact({
        coinType: mainCoinType,
        address,
        memo: memo?.trimmedMemo,
        onMemoSaved: memo?.setWholeMemo,
      }),
    hasAddressBook: true,
    shouldShowAddContactButton: isValid && (!name || isSavedElsewhere),
    shouldShowTitleLayout: true,
    isAddressInputFocused,
    setIsAddressInputFocused,
  };
  return { isValid, props };
}

/*
 * Connects a wallet to the sheet that lists addresses. The wallet's addresses become priced rows
 * on the way in, and a chosen row becomes a plain address again before the parent gets it. Whether
 * the sheet is open is local state, which a parent changes through one of two refs. The selection
 * is not stored here.
 */
import { type ReactNode, type RefObject, useLayoutEffect, useMemo, useState } from 'react';
import type { AddressEntity } from '@/coins/addressEntity';
import type { TextKey } from '@/ui/i18n/translations';
import { useFiatSymbol } from '@/ui/numbers/useFiatSymbol';
import { PreselectAddressStrategy, SelectAddressModal } from './AddressListModal';
import { AddressEntityMapper, type ChosenAddress } from './addressProps';
import { type PricedCoin, useMapAddressProps } from './useMapAddressProps';

export interface AddressPickerController {
  openModal: () => void;
  closeModal: () => void;
}

export interface AddressPickerProps {
  selectedAddress?: ChosenAddress;
  setSelectedAddress: (address: ChosenAddress) => void;
  modalControllerRef?: RefObject<AddressPickerController | undefined>;
  showFiatBalance?: boolean;
  autoCloseWhenPressItem?: boolean;
  /** Shown below the list, for example a button to confirm. */
  bottomElement?: ReactNode;
  bottomSafeAreaDisabled?: boolean;
}

interface Props extends AddressPickerProps {
  /**
   * Without a wallet the list is empty.
   */
  wallet?: PricedCoin & { addresses: readonly AddressEntity[] };
  showAddressSelectorModalRef?: RefObject<(() => void) | undefined>;
  titleI18nKey?: TextKey;
  preselectAddressStrategy?: PreselectAddressStrategy;
}

/**
 * One shared constant, so that `addresses` keeps its identity without a wallet. A new array in
 * each render would rebuild `rows` each time.
 */
const NO_ADDRESSES: readonly AddressEntity[] = [];

/** Selects an address of a wallet. The selection is stored by the parent. */
export function SelectAddressModalContainer({
  wallet,
  selectedAddress,
  setSelectedAddress,
  showAddressSelectorModalRef,
  modalControllerRef,
  titleI18nKey = 'exchange_overlay_title_payAddress',
  preselectAddressStrategy = PreselectAddressStrategy.BySelectedAddresses,
  showFiatBalance = true,
  ...list
}: Props) {
  const [visible, setVisible] = useState(false);
  // A layout effect fills the refs before the parent's own effects run, so a parent can open the
  // sheet as soon as it has mounted.
  useLayoutEffect(() => {
    const openModal = () => setVisible(true);
    if (showAddressSelectorModalRef) showAddressSelectorModalRef.current = openModal;
    if (modalControllerRef) modalControllerRef.current = { openModal, closeModal: () => setVisible(false) };
  });

  const fiatSymbol = useFiatSymbol();
  const toRow = useMapAddressProps(wallet);
  const addresses = wallet?.addresses ?? NO_ADDRESSES;
  const rows = useMemo(() => addresses.map(toRow), [addresses, toRow]);

  return (
    <SelectAddressModal
      {...list}
      visible={visible}
      setVisible={setVisible}
      fiatSymbol={showFiatBalance ? fiatSymbol : undefined}
      addresses={rows}
      selectedAddresses={selectedAddress ? [toRow(selectedAddress)] : []}
      setSelectedAddresses={([chosen]) => {
        // An empty selection is ignored, so the parent keeps its last address. Mapping back drops
        // name and worth, and derives `index` from `keyId`.
        if (chosen) setSelectedAddress(AddressEntityMapper.mapFromAddressProps(chosen));
      }}
      preselectAddressStrategy={preselectAddressStrategy}
      titleKey={titleI18nKey}
    />
  );
}

import type { ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import type { TextKey } from '@/ui/i18n/translations';
import { AddressRow } from './AddressRow';
import type { AddressProps } from './addressProps';
import { SelectAddressModalView } from './SelectAddressModalView';

/** What counts as selected while the person has chosen nothing in the list. */
export enum PreselectAddressStrategy {
  /** What the holder says, and nothing else. */
  None,
  /** The first address, when the holder has none selected. */
  FirstAddress,
  /** The rows that are given as selected. */
  BySelectedAddresses,
}

interface Props {
  visible: boolean;
  setVisible: (visible: boolean) => void;
  addresses: readonly AddressProps[];
  fiatSymbol?: string;
  selectedAddresses: readonly AddressProps[];
  setSelectedAddresses: (addresses: AddressProps[]) => void;
  preselectAddressStrategy: PreselectAddressStrategy;
  titleKey?: TextKey;
  titleStyle?: StyleProp<TextStyle>;
  /** A choice also closes the sheet. */
  autoCloseWhenPressItem?: boolean;
  bottomElement?: ReactNode;
  bottomSafeAreaDisabled?: boolean;
}

/** Offers addresses, and hands back the one that is pressed. */
export function SelectAddressModal({
  addresses,
  fiatSymbol,
  selectedAddresses,
  setSelectedAddresses,
  preselectAddressStrategy,
  autoCloseWhenPressItem = true,
  ...view
}: Props) {
  const usesFirst = preselectAddressStrategy === PreselectAddressStrategy.FirstAddress;
  const selected = selectedAddresses[0] ?? (usesFirst ? addresses[0] : undefined);
  return (
    <SelectAddressModalView
      {...view}
      addresses={addresses}
      renderAddressItem={item => (
        <AddressRow
          item={item}
          fiatSymbol={fiatSymbol}
          isSelected={item.address === selected?.address && item.keyId === selected.keyId}
          onPress={() => {
            setSelectedAddresses([item]);
            if (autoCloseWhenPressItem) view.setVisible(false);
          }}
        />
      )}
    />
  );
}

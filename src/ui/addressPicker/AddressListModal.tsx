import type { ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import type { TextKey } from '@/ui/i18n/translations';
import { AddressChoice } from './AddressChoice';
import type { AddressProps } from './addressProps';
import { SelectAddressModalView } from './SelectAddressModalView';

/** What is selected until the user selects something. */
export enum PreselectAddressStrategy {
  /** Only what the parent has selected. */
  None,
  /** The first address if the parent has none selected. */
  FirstAddress,
  /** All items that are marked as selected. */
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
  /** Whether selecting an address also closes the sheet. */
  autoCloseWhenPressItem?: boolean;
  bottomElement?: ReactNode;
  bottomSafeAreaDisabled?: boolean;
}

/** Lists addresses and returns the pressed one. */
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
        <AddressChoice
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

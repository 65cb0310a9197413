/*
 * Tries out the address picker with a fixed wallet instead of the user's own. A button opens the
 * picker through a controller ref, and the choice comes back into local state, which feeds both
 * the text below the button and the picker's own selection. The Redux store is provided around it
 * all.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { Provider } from 'react-redux';
import type { AddressEntity } from '@/coins/addressEntity';
import { CoinType } from '@/coins/coinType.table';
import { store } from '@/state/store';
import type { ChosenAddress } from '@/ui/addressPicker/addressProps';
import {
  type AddressPickerController,
  SelectAddressModalContainer,
} from '@/ui/addressPicker/SelectAddressModalContainer';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { Text } from '@/ui/text/Text';

/**
 * The index becomes the last digit of the address. It must stay between 0 and 9, so that 40 hex
 * digits follow the `0x`.
 */
const address = (index: number, label: string, balance: string): AddressEntity => ({
  index,
  label,
  balance,
  hidden: false,
  address: `0x9858EfFD232B4033E47d90003D41EC34EcaEda9${index}`,
  keyId: `3C0000000${index}`,
});

/**
 * Covers a long label with a large balance, an empty label with a zero balance, and a tiny
 * fraction.
 */
const WALLET = {
  coinType: CoinType.ETH,
  symbol: 'ETH',
  usdRate: '3140.52',
  addresses: [
    address(0, 'Savings', '3.8'),
    address(1, 'Everything that I put aside for the house', '1234567.12345678'),
    address(2, '', '0'),
    address(3, 'Account 4', '0.00000001'),
    address(4, 'Account 5', '12'),
  ],
};

export function AddressGallery() {
  return (
    <Provider store={store}>
      <Picker />
    </Provider>
  );
}

function Picker() {
  const [chosen, setChosen] = useState<ChosenAddress>();
  // While no controller is set, a press on the button does nothing.
  const picker = useRef<AddressPickerController>(undefined);
  return (
    <View style={{ gap: 8 }}>
      <ContainedButton
        size="medium"
        color="secondary"
        text="Choose an address"
        onClicked={() => picker.current?.openModal()}
      />
      <Text color="text3">{chosen?.address ?? 'Nothing chosen'}</Text>
      <SelectAddressModalContainer
        wallet={WALLET}
        selectedAddress={chosen}
        setSelectedAddress={setChosen}
        modalControllerRef={picker}
      />
    </View>
  );
}

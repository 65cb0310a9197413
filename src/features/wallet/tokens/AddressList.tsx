/*
 * Draws a row for each address of an expanded coin, with its name, the address and its balance.
 * `AddressList` binds the coin type, the symbol and the address index to the press handler, so
 * `AddressItem` only has to call it. The rows have the side margins of a card, and the last one
 * closes it with rounded corners. Without addresses nothing is drawn.
 */
import { StyleSheet, View } from 'react-native';
import type { AddressEntity } from '@/coins/addressEntity';
import type { CoinType } from '@/coins/coinType.table';
import { CoinUtils } from '@/services/coins/coinUtils';
import { UiWalletUtils } from '@/services/wallets/uiWalletUtils';
import { AddressRow } from '@/ui/addressPicker/AddressRow';
import { toRowAmount } from '@/ui/numbers/shownAmount';
import { Text } from '@/ui/text/Text';
import { corner, edge, height, space } from '@/ui/theme/scale';
import { useTheme } from '@/ui/theme/useTheme';

export type OnPressAddress = (coinType: CoinType, symbol: string, addressIndex: number) => void;

interface Props {
  addresses: readonly AddressEntity[];
  symbol: string;
  coinType: CoinType;
  onPressAddress: OnPressAddress;
  shouldHideAsset: boolean;
}

/** The addresses below an expanded coin. */
export function AddressList({ addresses, symbol, coinType, onPressAddress, shouldHideAsset }: Props) {
  // The handler gets `address.index`, not `position`. The two differ as soon as the list leaves
  // out or reorders an address, and `position` only serves to find the last row.
  return addresses.map((address, position) => (
    <AddressItem
      key={address.keyId}
      address={address}
      name={CoinUtils.getAddressName(coinType, address.label)}
      symbol={symbol}
      onPress={() => onPressAddress(coinType, symbol, address.index)}
      isLastItem={position === addresses.length - 1}
      shouldHideAsset={shouldHideAsset}
    />
  ));
}

interface ItemProps {
  address: AddressEntity;
  name: string;
  symbol: string;
  onPress: () => void;
  isLastItem: boolean;
  shouldHideAsset: boolean;
}

function AddressItem({ address, name, symbol, onPress, isLastItem, shouldHideAsset }: ItemProps) {
  const { colors } = useTheme();
  // Amount and symbol go through `makeAssetHidden` as one string. The inset is the text edge less
  // the card edge, because the row's margin already takes up the latter.
  return (
    <AddressRow
      // Aligned with the coin's name.
      icon={<View style={{ width: 40 }} />}
      name={name}
      address={address.address}
      value={
        <Text variant="support" color="text2" numeric>
          {UiWalletUtils.makeAssetHidden(shouldHideAsset, `${toRowAmount(address.balance)} ${symbol}`)}
        </Text>
      }
      hasArrow
      inset={edge.text - edge.card}
      style={[styles.row, { backgroundColor: colors.surface }, isLastItem && styles.last]}
      testID={`address_${address.address}`}
      onPress={onPress}
    />
  );
}

/**
 * The background is set in the component, as it depends on the theme.
 */
const styles = StyleSheet.create({
  row: { minHeight: height.input, marginHorizontal: edge.card },
  last: {
    borderBottomStartRadius: corner.card,
    borderBottomEndRadius: corner.card,
    marginBottom: space.xs,
    paddingBottom: space.xxs,
  },
});

import { StyleSheet } from 'react-native';
import type { AddressEntity } from '@/coins/addressEntity';
import type { CoinType } from '@/coins/coinType.table';
import { CoinUtils } from '@/services/coins/coinUtils';
import { UiWalletUtils } from '@/services/wallets/uiWalletUtils';
import { AddressLine } from '@/ui/addressPicker/AddressLine';
import { Icon } from '@/ui/icon/Icon';
import { toRowAmount } from '@/ui/numbers/shownAmount';
import { Text } from '@/ui/text/Text';
import { besideOrBelow } from '@/ui/theme/besideOrBelow';
import { corner, edge, height, space } from '@/ui/theme/scale';
import { useTheme } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';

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
  return (
    <Touchable
      style={[styles.row, { backgroundColor: colors.surface }, isLastItem && styles.last]}
      onPress={onPress}
      testID={`address_${address.address}`}
    >
      <AddressLine name={name} nameVariant="supportStrong" address={address.address}>
        <Text variant="support" color="text2" numeric numberOfLines={1} style={besideOrBelow.amount}>
          {UiWalletUtils.makeAssetHidden(shouldHideAsset, `${toRowAmount(address.balance)} ${symbol}`)}
        </Text>
      </AddressLine>
      <Icon name="chevron-right" size={16} color="text3" />
    </Touchable>
  );
}

/** The width of the coin's icon and its margin, to align with the name. */
const NAME_START = 40 + 12;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    minHeight: height.input,
    marginHorizontal: edge.card,
    paddingStart: edge.text - edge.card + NAME_START,
    paddingEnd: edge.text - edge.card,
  },
  last: {
    borderBottomStartRadius: corner.card,
    borderBottomEndRadius: corner.card,
    marginBottom: space.xs,
    paddingBottom: space.xxs,
  },
});

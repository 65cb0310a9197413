import { View } from 'react-native';
import type { AddressEntity } from '@/coins/addressEntity';
import type { CoinType } from '@/coins/coinType.table';
import { CoinUiUtils } from '@/ui/coinIcon/CoinUiUtils';
import { WalletIcon } from '@/ui/coinIcon/WalletIcon';
import { shortenAddress } from '@/ui/names/shortenAddress';
import { Text } from '@/ui/text/Text';
import { height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';

interface Props {
  coinType: CoinType;
  address: AddressEntity;
}

/** An address with its chain. */
export function SingleChainAddressItem({ coinType, address: { address, label } }: Props) {
  const styles = useStyles();
  return (
    <View style={styles.row}>
      <WalletIcon coinType={coinType} size={32} style={styles.icon} />
      <View style={styles.texts}>
        <Text variant="bodyStrong" numberOfLines={1}>
          {CoinUiUtils.getUiChainLabelDefaultCoin(coinType)} {label}
        </Text>
        <Text variant="support" color="text3" numberOfLines={1}>
          {shortenAddress(address)}
        </Text>
      </View>
    </View>
  );
}

const useStyles = makeStyles(() => ({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.m, minHeight: height.input },
  icon: { marginEnd: 0 },
  texts: { flex: 1 },
}));

import { StyleSheet, View } from 'react-native';
import { getContactAddressesSymbolByCoinType, useContactNetwork } from '@/features/recipient/contactCoins';
import type { ContactAddress } from '@/state/addressBook';
import { WalletIcon } from '@/ui/coinIcon/WalletIcon';
import { shortenAddress } from '@/ui/names/shortenAddress';
import { EndsText } from '@/ui/text/EndsText';
import { Text } from '@/ui/text/Text';
import { edge, height, space } from '@/ui/theme/scale';
import { Touchable } from '@/ui/touchable/Touchable';

interface Props {
  contact: ContactAddress;
  onPress: () => void;
}

export function ContactRow({ contact: { label, address, coinType, memo }, onPress }: Props) {
  return (
    <Touchable style={styles.row} onPress={onPress}>
      <WalletIcon coinType={useContactNetwork(coinType)} size={32} style={styles.icon} />
      <View style={styles.name}>
        <Text variant="bodyStrong" numberOfLines={1}>
          {label}
        </Text>
        <EndsText
          variant="support"
          color="text3"
          text={[shortenAddress(address), memo].filter(Boolean).join(' · ')}
        />
      </View>
      <Text variant="supportStrong" color="text3">
        {getContactAddressesSymbolByCoinType(coinType)}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    minHeight: height.row,
    paddingHorizontal: edge.text,
  },
  icon: { marginEnd: 0 },
  name: { flex: 1 },
});

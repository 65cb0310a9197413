import { FlatList, View } from 'react-native';
import { useCurrentWalletsByFilter } from '@/services/wallets/walletHooks';
import { WalletIcon } from '@/ui/coinIcon/WalletIcon';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { Text } from '@/ui/text/Text';
import { edge, height } from '@/ui/theme/scale';
import { useMemoUiWalletItems } from './useUiWalletItems';

/** The wallet home. */
export function WalletMain() {
  const items = useMemoUiWalletItems(
    useCurrentWalletsByFilter({ walletEnabled: true, includeAllAddresses: false }),
  );
  return (
    <BackgroundSafeAreaView edges={['top', 'left', 'right']}>
      <FlatList
        data={items}
        keyExtractor={item => item.coinType}
        renderItem={({ item }) => (
          <View
            style={{
              flexDirection: 'row',
              alignItems: 'center',
              minHeight: height.row,
              paddingHorizontal: edge.text,
            }}
          >
            <WalletIcon coinType={item.coinType} size={36} />
            <Text variant="bodyStrong" style={{ flex: 1 }}>
              {item.coinName}
            </Text>
            <Text numeric>{`${item.balance} ${item.symbol}`}</Text>
          </View>
        )}
      />
    </BackgroundSafeAreaView>
  );
}

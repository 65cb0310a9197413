import { FlatList, StyleSheet, useWindowDimensions, View } from 'react-native';
import type { CoinType } from '@/coins/coinType.table';
import { getDeprecateCoinByCoinType, isDeprecatedCoin } from '@/coins/deprecation';
import type { UiWalletItem } from '@/services/wallets/walletRows';
import { WalletIcon } from '@/ui/coinIcon/WalletIcon';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { Sheet } from '@/ui/modal/Sheet';
import { toLastDayText } from '@/ui/names/lastDayText';
import { removeParentheses } from '@/ui/names/parentheses';
import { Text } from '@/ui/text/Text';
import { edge, height, space } from '@/ui/theme/scale';

type RetiringCoin = Pick<UiWalletItem, 'coinType' | 'symbol' | 'coinName'>;

interface Props {
  walletItems: readonly RetiringCoin[];
  showDeprecatedDescription: boolean;
  setShowDeprecatedDescription: (isShown: boolean) => void;
}

function describe(coinType: CoinType) {
  const isOver = isDeprecatedCoin(coinType);
  if (getDeprecateCoinByCoinType(coinType)?.networkClosesOn)
    return isOver ? 'wallet_faq_des_networkClosed' : 'wallet_faq_des_networkCloses';
  return isOver ? 'wallet_faq_des_supportEnded' : 'wallet_faq_des_stopSupport';
}

/** The coins that the app will stop supporting, and the date. */
export function DeprecatedCoinListView({
  walletItems,
  showDeprecatedDescription,
  setShowDeprecatedDescription,
}: Props) {
  const { t } = useTranslation();
  const window = useWindowDimensions();
  const toggle = () => setShowDeprecatedDescription(!showDeprecatedDescription);
  const title = t('wallet_faq_title_stopSupport');
  const descriptions = new Set(walletItems.map(({ coinType }) => describe(coinType)));
  return (
    <Sheet
      visible={showDeprecatedDescription}
      title={title}
      onClose={toggle}
      style={{ height: window.height * 0.75 }}
    >
      {[...descriptions].map(key => (
        <Text key={key} color="text2" style={styles.description}>
          {t(key)}
        </Text>
      ))}
      <FlatList
        data={walletItems}
        keyExtractor={({ coinType }) => coinType}
        renderItem={({ item }) => <DeprecatedCoinItem walletItem={item} />}
      />
    </Sheet>
  );
}

function DeprecatedCoinItem({ walletItem }: { walletItem: RetiringCoin }) {
  const { coinType, coinName, symbol } = walletItem;
  return (
    <View style={styles.row}>
      <WalletIcon coinType={coinType} size={36} />
      <View style={styles.fill}>
        <View style={styles.line}>
          <Text variant="bodyStrong" numberOfLines={1} style={styles.name}>
            {removeParentheses(coinName)}
          </Text>
          <Text variant="support" color="text3">
            {symbol}
          </Text>
        </View>
        <View style={styles.line}>
          <Icon name="triangle-alert" size={16} color="warning" />
          <Text variant="support" color="warning" style={styles.fill}>
            {toLastDayText(getDeprecateCoinByCoinType(coinType))}
          </Text>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  description: { paddingHorizontal: edge.text, paddingVertical: space.s },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: height.row, paddingHorizontal: edge.text },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { flexShrink: 1 },
});

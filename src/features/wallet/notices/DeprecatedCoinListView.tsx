/*
 * Lists the coins whose support ends in a sheet, with the reasons on top and a dated warning in
 * each row. The parent owns the visibility and passes both the flag and its setter. The reasons
 * are derived from the coins listed, so the sheet explains just the cases that occur among them.
 */
import { FlatList, StyleSheet, useWindowDimensions, View } from 'react-native';
import type { CoinType } from '@/coins/coinType.table';
import { getDeprecateCoinByCoinType, isDeprecatedCoin } from '@/coins/deprecation';
import type { UiWalletItem } from '@/services/wallets/walletRows';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { CoinRow } from '@/ui/list/CoinRow';
import { Sheet } from '@/ui/modal/Sheet';
import { toLastDayText } from '@/ui/names/lastDayText';
import { Text } from '@/ui/text/Text';
import { edge, space } from '@/ui/theme/scale';

type RetiringCoin = Pick<UiWalletItem, 'coinType' | 'symbol' | 'coinName'>;

/**
 * The rows are keyed by coinType, so a coin type should occur once in walletItems. Two entries for
 * two addresses of the same coin would share a key.
 */
interface Props {
  walletItems: readonly RetiringCoin[];
  showDeprecatedDescription: boolean;
  setShowDeprecatedDescription: (isShown: boolean) => void;
}

/**
 * Picks one of four texts from two questions: does the network itself close, or just the support
 * for it, and is that already over? A network with a closing date that isn't over yet gives
 * 'wallet_faq_des_networkCloses'.
 */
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
  // A set, so that each reason is told once: three coins, two of which give the same key, make two
  // paragraphs, in the order in which the coins first need them.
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

/**
 * The note replaces plain text with a view, to put the icon beside a last day that may wrap.
 */
function DeprecatedCoinItem({ walletItem: { coinType, coinName, symbol } }: { walletItem: RetiringCoin }) {
  return (
    <CoinRow
      coinType={coinType}
      name={coinName}
      symbol={symbol}
      note={
        <View style={styles.warning}>
          <Icon name="triangle-alert" size={16} color="warning" />
          <Text variant="support" color="warning" style={styles.fill}>
            {toLastDayText(getDeprecateCoinByCoinType(coinType))}
          </Text>
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  description: { paddingHorizontal: edge.text, paddingVertical: space.s },
  warning: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});

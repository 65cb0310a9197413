import { View } from 'react-native';
import { useRootNavigation } from '@/features/navigation/hooks';
import { CoinUtils } from '@/services/coins/coinUtils';
import type { ExchangeOrder } from '@/state/exchangeOrder';
import { WalletIcon } from '@/ui/coinIcon/WalletIcon';
import { useRepeatInSight } from '@/ui/hooks/useRepeatedAnswer';
import { toDateTimeText } from '@/ui/i18n/dateText';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { EmptyState } from '@/ui/list/EmptyState';
import { ListPage } from '@/ui/list/ListPage';
import { toRowAmount } from '@/ui/numbers/shownAmount';
import { Text } from '@/ui/text/Text';
import { edge, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { SECOND } from '@/utils/time';
import { trackExchangeEnterOrderDetailEvent } from '../swapEvents';
import { findShownStatus } from './orderStatus';
import { useOrderListUseCase } from './useOrderListUseCase';

/** All swaps of this wallet, newest first. */
export function ExchangeOrderList() {
  const { t } = useTranslation();
  const navigation = useRootNavigation();
  const { data, loading, error, loadOrders } = useOrderListUseCase();
  useRepeatInSight(loadOrders, 'orders', { pauseMs: 15 * SECOND });
  return (
    <ListPage
      titleKey="exchangeOrderList_title"
      task={{ data, loading, error, fetch: loadOrders as () => Promise<undefined> }}
      rowRenderer={({ item }) => (
        <OrderItemView
          order={item}
          onPress={() => {
            trackExchangeEnterOrderDetailEvent(item);
            navigation.navigate('EXCHANGE_ORDER_DETAIL', { swapId: item.orderInfo.swapId });
          }}
        />
      )}
      empty={
        <EmptyState
          icon="arrow-left-right"
          title={t('exchangeOrderList_des_noOrders')}
          description={t('swap_orders_empty_des')}
        />
      }
    />
  );
}

function OrderItemView({ order, onPress }: { order: ExchangeOrder; onPress: () => void }) {
  const { t } = useTranslation();
  const styles = useStyles();
  const { fromCurrency, toCurrency, orderInfo } = order;
  const fromChain = CoinUtils.getNetworkName(fromCurrency.coinType);
  const toChain = CoinUtils.getNetworkName(toCurrency.coinType);
  const status = findShownStatus(order);
  return (
    <Touchable style={styles.row} testID="swap_order" onPress={onPress}>
      <WalletIcon coinType={toCurrency.coinType} size={40} style={{ marginEnd: 0 }} />
      <View style={styles.texts}>
        <View style={styles.line}>
          <Text variant="bodyStrong">{`${toRowAmount(orderInfo.fromAmount)} ${fromCurrency.symbol} → ${toCurrency.symbol}`}</Text>
          <Text variant="bodyStrong" numeric style={styles.end}>
            {`≈ ${toRowAmount(orderInfo.toAmount)} ${toCurrency.symbol}`}
          </Text>
        </View>
        <Text variant="support" color="text3" numberOfLines={1}>
          {`${fromChain} → ${toChain}`}
        </Text>
        <View style={styles.line}>
          <Text variant="support" color="text3" numeric>
            {toDateTimeText(orderInfo.timestamp * SECOND)}
          </Text>
          {status && (
            <Text variant="support" color={status.color} style={styles.end}>
              {t(status.textKey)}
            </Text>
          )}
        </View>
      </View>
    </Touchable>
  );
}

const useStyles = makeStyles(() => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    minHeight: height.row,
    paddingHorizontal: edge.text,
    paddingVertical: space.xs,
  },
  texts: { flex: 1, minWidth: 0 },
  // Wraps long texts instead of cutting them.
  line: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.xs },
  end: { marginStart: 'auto' },
}));

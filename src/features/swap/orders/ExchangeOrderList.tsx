/*
 * Lists the wallet's swap orders and loads them again while the page is in sight. The use case
 * supplies the data with its loading and error state, and ListPage turns that into rows, an error
 * or the empty state. Pressing a row tracks the press and opens the detail page, which gets just
 * the swapId and finds the order by it.
 */
import { useRootNavigation } from '@/features/navigation/hooks';
import { CoinUtils } from '@/services/coins/coinUtils';
import { useOrderListUseCase } from '@/services/swap/useOrderListUseCase';
import { type ExchangeOrder, toPairText } from '@/state/exchangeOrder';
import { WalletIcon } from '@/ui/coinIcon/WalletIcon';
import { useRepeatInSight } from '@/ui/hooks/useRepeatedAnswer';
import { toDateTimeText } from '@/ui/i18n/dateText';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { EmptyState } from '@/ui/list/EmptyState';
import { ListPage } from '@/ui/list/ListPage';
import { Row } from '@/ui/list/Row';
import { toRowAmount } from '@/ui/numbers/shownAmount';
import { Text } from '@/ui/text/Text';
import { SECOND } from '@/utils/time';
import { trackExchangeEnterOrderDetailEvent } from '../swapEvents';
import { findShownStatus } from './orderStatus';

/** All swaps of this wallet, newest first. */
export function ExchangeOrderList() {
  const { t } = useTranslation();
  const navigation = useRootNavigation();
  const { data, loading, error, loadOrders } = useOrderListUseCase();
  // The key is constant, so unlike on the detail page the rounds don't end when the orders do: an
  // order in the list may change at any time. The pause is longer, too, with 15 seconds instead of
  // 5.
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
  const { fromCurrency, toCurrency, orderInfo } = order;
  // The order of the pair matters: first the network that is paid from, then the one where the
  // coins arrive.
  const [from, to] = [fromCurrency, toCurrency].map(({ coinType }) => CoinUtils.getNetworkName(coinType));
  // May be undefined for a status that isn't known here. The note then consists of the time alone,
  // without the dot that separates the two.
  const status = findShownStatus(order);
  return (
    <Row
      icon={<WalletIcon coinType={toCurrency.coinType} size={40} />}
      title={toPairText(order)}
      value={`≈ ${toRowAmount(orderInfo.toAmount)} ${toCurrency.symbol}`}
      detail={`${from} → ${to}`}
      amount={`− ${toRowAmount(orderInfo.fromAmount)} ${fromCurrency.symbol}`}
      note={
        <Text variant="support" color="text3" numeric>
          {status && (
            <>
              <Text color={status.color}>{t(status.textKey)}</Text>
              {' · '}
            </>
          )}
          {toDateTimeText(orderInfo.timestamp * SECOND)}
        </Text>
      }
      testID="swap_order"
      onPress={onPress}
    />
  );
}

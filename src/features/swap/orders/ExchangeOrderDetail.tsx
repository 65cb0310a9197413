/*
 * Shows one swap order and asks for it again while its page is in sight. Each round fetches the
 * order, then asks the chain about its payment, and both answers arrive together as the task's
 * data. Until the first answer the page uses the order in the store; without that one either, it
 * shows a loading shape or an error with a button to try again. Once the order has ended and its
 * payment is known, the rounds stop and the balances are refreshed.
 */
import { type ReactNode, useEffect } from 'react';
import { View } from 'react-native';
import type { CoinType } from '@/coins/coinType.table';
import { useGoBack, useRouteParams } from '@/features/navigation/hooks';
import { useAddressName } from '@/features/recipient/contactCoins';
import { followLink } from '@/platform/links';
import { CoinUtils } from '@/services/coins/coinUtils';
import { useRefreshBalanceExcludeHiddenAddress } from '@/services/refresh/loadWallets';
import { fetchOrder } from '@/services/swap/orders';
import { requireCurrentCardId } from '@/state/currentCard';
import { type ExchangeOrder, OrderStatus, useExchangeOrderBySwapId } from '@/state/exchangeOrder';
import { useRouteState } from '@/state/route';
import { getStore } from '@/state/store';
import { TextButton } from '@/ui/button/TextButton';
import { WalletIcon } from '@/ui/coinIcon/WalletIcon';
import { DetailPage } from '@/ui/detail/DetailPage';
import { detailItem } from '@/ui/detail/detailItem';
import { BackHeader } from '@/ui/header/BackHeader';
import { useRepeatInSight } from '@/ui/hooks/useRepeatedAnswer';
import { toDateTimeText } from '@/ui/i18n/dateText';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { EmptyState } from '@/ui/list/EmptyState';
import { LoadingRows } from '@/ui/list/LoadingShape';
import { OldRows } from '@/ui/list/TaskList';
import { stringToLocalForDisplay, UNKNOWN_AMOUNT } from '@/ui/numbers/localNumbers';
import { toPercentText } from '@/ui/numbers/percentText';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { Text } from '@/ui/text/Text';
import { useTask } from '@/utils/hooks/useTask';
import { RouteName } from '@/utils/routeName.table';
import { HOUR, SECOND } from '@/utils/time';
import { trackExchangeContactVendorSupport, trackExchangeOrderDetailViewedEvent } from '../swapEvents';
import { askForPayment, findShownStatus } from './orderStatus';

/** One order, refreshed until it is completed. */
export function ExchangeOrderDetail() {
  const { t } = useTranslation();
  const goBack = useGoBack();
  const { swapId } = useRouteParams('EXCHANGE_ORDER_DETAIL');
  const stored = useExchangeOrderBySwapId(swapId);
  const { data, error, fetch, tryAgain } = useTask(async () => {
    const cardId = requireCurrentCardId(getStore().getState(), 'ExchangeOrderDetail');
    const fetched = await fetchOrder(swapId);
    // The question needs the transaction and the status just fetched, so it comes second. If it
    // fails, the payment counts as unknown instead of failing the task: the new order is still
    // shown, and a later round asks again.
    return { fetched, isPaymentKnown: await askForPayment(fetched, cardId).catch(() => false) };
  });
  // The fetched order wins over the stored one, which bridges the time until the first answer and
  // remains if the request fails.
  const order = data?.fetched ?? stored;
  // Until the payment is known, a failed order may send somebody to the provider for money that never left.
  const isOver =
    !!data?.isPaymentKnown &&
    [OrderStatus.Completed, OrderStatus.Failed].some(end => end === data.fetched.orderInfo.status);
  // The swapId is the key of the repetition, and withdrawing it ends the rounds. Completed alone
  // isn't enough for that: isPaymentKnown must be true as well, which askForPayment grants to
  // completed orders without asking the chain.
  useRepeatInSight(fetch, isOver ? undefined : swapId, { pauseMs: 5 * SECOND });
  const { refresh } = useRefreshBalanceExcludeHiddenAddress();
  // What has arrived can be swapped or sent at once.
  useEffect(() => {
    // Runs when isOver turns true, not after each round. A failed order refreshes the balances as
    // well.
    if (isOver) refresh();
  }, [isOver, refresh]);
  // Has to stay above the early return below, since React needs the same hooks in the same order
  // at each render.
  useTrackOrderViewed(order);

  // With an order at hand, an error doesn't replace the page. It only adds a foot that marks the
  // content as old and offers another try.
  if (order) {
    return (
      <OrderPage
        order={order}
        onPressBack={goBack}
        foot={error && <OldRows error={error} onRetry={() => void tryAgain()} />}
      />
    );
  }
  return (
    <BackgroundSafeAreaView>
      <BackHeader title={t('exchangeOrderDetail_title')} onBackPressed={goBack} />
      {error ? (
        <EmptyState
          icon="circle-alert"
          title={t('ct_X_con_title_apiFaild')}
          description={t('swap_order_unknown_des')}
          buttonText={t('btn_tryAgain')}
          onPress={() => void tryAgain()}
        />
      ) : (
        <LoadingRows />
      )}
    </BackgroundSafeAreaView>
  );
}

/** Tracked each time the page is opened, but not when the order's status changes. */
function useTrackOrderViewed(order?: ExchangeOrder): void {
  const { currentRoute, previousRoute } = useRouteState();
  // Turns true when both the order and the route are there, so a page opened without a stored
  // order is tracked as soon as the order arrives. Coming back to this route from another one
  // makes it turn true again.
  const isInSight = !!order && currentRoute?.routeName === RouteName.EXCHANGE_ORDER_DETAIL;
  const swapId = order?.orderInfo.swapId;
  // biome-ignore lint/correctness/useExhaustiveDependencies: tracked once, not for each status of the order
  useEffect(() => {
    // The previous route tells where the user came from.
    if (isInSight) trackExchangeOrderDetailViewedEvent(order, previousRoute?.routeName);
  }, [isInSight, swapId]);
}

/** What only the provider can help with. */
const SUPPORT_TEXTS: Partial<Record<OrderStatus, TextKey>> = {
  [OrderStatus.Pending]: 'exchangeOrderDetail_des_support',
  [OrderStatus.Failed]: 'swap_order_failed_des',
};

/** Swaps take some minutes. After that, providers may have questions that only they can ask. */
const LATE_MS = HOUR;

/**
 * The foot is empty unless the last request failed.
 */
interface OrderPageProps {
  order: ExchangeOrder;
  onPressBack: () => void;
  foot: ReactNode;
}

/**
 * Only displays what it is given. The status text and colour come from findShownStatus, which may
 * contradict the provider; the raw status still decides on the support text and on the colour of
 * the amount.
 */
function OrderPage({ order, onPressBack, foot }: OrderPageProps) {
  const { t } = useTranslation();
  const { fromCurrency, toCurrency, orderInfo } = order;
  const { status, txId, slippage, customerServiceUrl } = orderInfo;
  const shown = findShownStatus(order);
  // Swaps go without a memo, so they don't reach contacts that need one.
  const fromLabel = useAddressName(fromCurrency.coinType, orderInfo.fromAddress);
  const toLabel = useAddressName(toCurrency.coinType, orderInfo.toAddress);
  // An empty amount becomes UNKNOWN_AMOUNT without a symbol.
  const amountOf = (amount: string, { symbol }: { symbol: string }) =>
    amount ? `${stringToLocalForDisplay(amount)} ${symbol}` : UNKNOWN_AMOUNT;
  // Orders only tell what was expected, also once something has arrived.
  const expected = orderInfo.toAmount ? `≈ ${amountOf(orderInfo.toAmount, toCurrency)}` : UNKNOWN_AMOUNT;
  // If nothing was paid, the provider has nothing to clear up, so the text is dropped even for a
  // failed order. Where there is a text, the support link below it appears at once, without the
  // hour's wait, provided that the order has a link.
  const supportKey = status && !shown?.isUnpaid ? SUPPORT_TEXTS[status] : undefined;
  // The timestamp is in seconds and is brought to milliseconds for the comparison. A paid order in
  // progress is late after 61 minutes, but not after 30. An order without a known status can be
  // late too, as it isn't Completed.
  const isLate =
    !!customerServiceUrl &&
    status !== OrderStatus.Completed &&
    !shown?.isUnpaid &&
    Date.now() - orderInfo.timestamp * SECOND > LATE_MS;
  const networkOf = ({ coinType }: { coinType: CoinType }) =>
    detailItem('cmm_network', CoinUtils.getNetworkName(coinType));
  return (
    <DetailPage
      titleKey="exchangeOrderDetail_title"
      onPressBack={onPressBack}
      foot={foot}
      picture={<WalletIcon coinType={toCurrency.coinType} size={56} />}
      amountText={expected}
      amountColor={status === OrderStatus.Completed ? 'success' : undefined}
      status={{ text: shown ? t(shown.textKey) : '', color: shown?.color ?? 'text3' }}
      actions={
        (supportKey || isLate) && (
          <View style={{ alignItems: 'center' }}>
            {supportKey && (
              <Text variant="support" color="text2" style={{ textAlign: 'center', maxWidth: 300 }}>
                {t(supportKey)}
              </Text>
            )}
            {!!customerServiceUrl && (
              <TextButton
                textKey="exchangeOrderDetail_btn_support"
                testId="swap_support"
                onClicked={() => {
                  trackExchangeContactVendorSupport(order);
                  followLink(customerServiceUrl);
                }}
              />
            )}
          </View>
        )
      }
      cards={[
        [
          detailItem(
            shown?.isUnpaid ? 'you_pay' : 'exchangeOrderDetail_des_payAmount',
            amountOf(orderInfo.fromAmount, fromCurrency),
          ),
          detailItem('swap_confirm_from', orderInfo.fromAddress, { isAddress: true, label: fromLabel }),
          detailItem('cmm_txHash', txId, {
            url: CoinUtils.getTxExploreUrlByCoinType(fromCurrency.coinType, txId) || undefined,
          }),
          networkOf(fromCurrency),
        ],
        [
          detailItem('exchangeOrderDetail_des_estimatedAmount', expected),
          detailItem('to_address', orderInfo.toAddress, { isAddress: true, label: toLabel }),
          networkOf(toCurrency),
        ],
        [
          detailItem('cmm_time', toDateTimeText(orderInfo.timestamp * SECOND)),
          detailItem('ex_title_slippageSetting', slippage && toPercentText(slippage)),
          detailItem('trade_platform', orderInfo.provider),
          detailItem('exchangeOrderDetail_des_swapId', orderInfo.vendorOrderId),
        ],
      ]}
    />
  );
}

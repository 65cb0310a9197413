/** Tracking events for swaps. */
import { getEventNetworkByCoinType } from '@/services/coins/coinLookup';
import type { ExchangeRateType } from '@/services/swap/quotes';
import { ExchangeOrderInfoMapper } from '@/services/swap/swapOrder';
import { trackEnteredViewEvent } from '@/services/tracking/enteredEvents';
import { ActionEventName, EnteredEventName, ViewedEventName } from '@/services/tracking/eventNames.table';
import { pageOf, trackViewedEvent } from '@/services/tracking/pages';
import { getEventTracker } from '@/services/tracking/trackers';
import type { ExchangeOrder } from '@/state/exchangeOrder';
import { RouteName } from '@/utils/routeName.table';
import type { ExchangeDomainData } from './exchangeDomainData';
import type { SwapCoin } from './swapCoins';

/**
 * Takes no amount and reports a fixed `MAX`, so it fits only where the maximum was chosen, not
 * where an amount was typed.
 */
export const trackExchangeSetAmountEvent = ({ coinType, symbol }: SwapCoin): void =>
  getEventTracker().track({
    name: ActionEventName.CRYPTO_EXCHANGE_PROVIDER_SET_AMOUNT,
    properties: {
      current_page: pageOf(RouteName.EXCHANGE),
      symbol,
      network: getEventNetworkByCoinType(coinType),
      amount_percent: 'MAX',
    },
  });

/**
 * Both pages are fixed: it describes a choice on the swap screen that leads on to the payment.
 */
export const trackSelectProviderEvent = (event: { rateType: ExchangeRateType; providerName: string }): void =>
  getEventTracker().track({
    name: ActionEventName.CRYPTO_EXCHANGE_PROVIDER_SELECT_PROVIDER,
    properties: {
      current_page: pageOf(RouteName.EXCHANGE),
      to_page: pageOf(RouteName.EXCHANGE_PAYMENT),
      rate_type: event.rateType,
      provider: event.providerName,
    },
  });

/**
 * The request for an approval has a route name for tracking, but no entry in `SwapRoutes`, so the
 * page can't be taken from the navigation there.
 */
export const trackApproveRequestViewed = (): void =>
  trackViewedEvent({
    eventName: ViewedEventName.CRYPTOEXCHANGE_APPROVE_REQUEST_VIEW,
    fromRouteName: RouteName.EXCHANGE,
    currentRouteName: RouteName.EXCHANGE_APPROVE_REQUEST,
  });

/**
 * For clicks that need no more than their page. The caller must pass the route on which the click
 * happened, as nothing here reads the current one.
 */
export const trackUserClickedEvent = (eventName: ActionEventName, currentRouteName: RouteName): void =>
  getEventTracker().track({ name: eventName, properties: { current_page: pageOf(currentRouteName) } });

/**
 * Goes through `ExchangeOrderInfoMapper` first, so the amounts, addresses and ids are those of the
 * mapped order, not fields read straight from the domain data.
 */
export function trackExchangeOrderCompletion(data: ExchangeDomainData): void {
  const order = ExchangeOrderInfoMapper.fromExchangeDomainData(data);
  // Both sides fall back to the currency's name if the lookup finds no network. As `??` is used,
  // only null and undefined are replaced, and an empty string would be sent as it is.
  const { fromCurrency, toCurrency } = order;
  getEventTracker().track({
    name: ActionEventName.CRYPTO_EXCHANGE_ORDER_SUMMARY_ORDER_COMPLETED,
    properties: {
      current_page: pageOf(RouteName.EXCHANGE_PAYMENT),
      from_network: getEventNetworkByCoinType(fromCurrency.coinType) ?? fromCurrency.name,
      from_symbol: fromCurrency.symbol,
      from_amount: order.fromAmount,
      from_address: order.fromAddresses,
      to_network: getEventNetworkByCoinType(toCurrency.coinType) ?? toCurrency.name,
      to_symbol: toCurrency.symbol,
      to_amount: order.toAmount,
      to_address: order.toAddress,
      provider: order.provider,
      rate_type: order.rateType,
      vendor_order_id: order.vendorOrderId,
      memo_or_tag: order.memoOrTag,
    },
  });
}

/**
 * Shared by the events about a single order, so that they can be matched by the same keys.
 * `order_id` is the swap's id, while `vendor_order_id` comes from the provider's side. Renaming a
 * key changes all of these events at once.
 */
const orderProperties = ({ orderInfo }: ExchangeOrder) => ({
  provider: orderInfo.provider,
  vendor_order_status: orderInfo.status,
  vendor_order_id: orderInfo.vendorOrderId,
  order_id: orderInfo.swapId,
});

/**
 * No order has been chosen at this point, so there are no order properties to send.
 */
export const trackEnteredOrderList = (): void =>
  trackEnteredViewEvent({
    eventName: EnteredEventName.CRYPTOEXCHANGE_PROVIDER_ENTER_ORDERLIST,
    currentRouteName: RouteName.EXCHANGE,
    toRouteName: RouteName.EXCHANGE_ORDER_LIST,
  });

/**
 * Tells of the step from the list to the details, so the list is fixed as the origin. The event
 * for viewing the details is a separate one.
 */
export const trackExchangeEnterOrderDetailEvent = (order: ExchangeOrder): void =>
  trackEnteredViewEvent({
    eventName: EnteredEventName.CRYPTOEXCHANGE_ORDERLIST_ENTER_ORDERDETAIL,
    currentRouteName: RouteName.EXCHANGE_ORDER_LIST,
    toRouteName: RouteName.EXCHANGE_ORDER_DETAIL,
    extraProperties: orderProperties(order),
  });

/**
 * Here the caller names the origin, which may be undefined, so it also fits if the details were
 * opened from somewhere other than the list.
 */
export const trackExchangeOrderDetailViewedEvent = (order: ExchangeOrder, fromRouteName?: string): void =>
  trackViewedEvent({
    eventName: ViewedEventName.CRYPTOEXCHANGE_ORDER_DETAIL_VIEW,
    fromRouteName,
    currentRouteName: RouteName.EXCHANGE_ORDER_DETAIL,
    extraProperties: orderProperties(order),
  });

/**
 * The target is the page of the web view. The order's properties are spread last and would replace
 * a page key of the same name, so `orderProperties` must not use `current_page` or `to_page`.
 */
export const trackExchangeContactVendorSupport = (order: ExchangeOrder): void =>
  getEventTracker().track({
    name: ActionEventName.CRYPTOEXCHANGE_ORDERDETAIL_CONTACT_VENDOR,
    properties: {
      current_page: pageOf(RouteName.EXCHANGE_ORDER_DETAIL),
      to_page: pageOf(RouteName.WEB2_VIEW),
      ...orderProperties(order),
    },
  });

/*
 * Sends one analytics event that describes the purchase form at checkout, taking everything from
 * the state that the caller passes in.
 */
import { getEventNetworkByCoinType } from '@/services/coins/coinLookup';
import { ActionEventName } from '@/services/tracking/eventNames.table';
import { pageOf } from '@/services/tracking/pages';
import { getEventTracker } from '@/services/tracking/trackers';
import type { ExchangeState } from '@/state/exchange';
import { RouteName } from '@/utils/routeName.table';

/** Tracks that the provider's payment page was opened. */
export function trackFiatExchangeCheckoutEvent(form: ExchangeState): void {
  const { from, to, pay, get, payoutAddress, apiName } = form;
  // The network and the symbol come from the chosen coin, so nothing is tracked without one; a
  // missing `from` only leaves `fiat_type` undefined.
  if (!to) return;
  getEventTracker().track({
    name: ActionEventName.CRYPTO_PURCHASE_ORDER_SUMMARY_CHECKOUT,
    properties: {
      current_page: pageOf(RouteName.EXCHANGE_FIAT_PAYMENT),
      fiat_type: from?.symbol,
      fiat_amount: pay,
      network: getEventNetworkByCoinType(to.coinType) ?? to.name,
      symbol: to.symbol,
      amount: get,
      address: payoutAddress,
      provider: apiName,
    },
  });
}

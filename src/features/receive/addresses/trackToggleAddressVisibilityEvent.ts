/*
 * Sends one tracking event when an address is hidden or shown, with the page, the coin and the
 * main coin of its chain, so that toggles of tokens can also be grouped by chain.
 */
import { getMainCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { ActionEventName } from '@/services/tracking/eventNames.table';
import { pageOf } from '@/services/tracking/pages';
import { getEventTracker } from '@/services/tracking/trackers';
import { RouteName } from '@/utils/routeName.table';

interface Toggle {
  /**
   * The receive page if left out.
   */
  currentRouteName?: RouteName;
  coinType: CoinType;
  addressIndex: number;
  /**
   * The state after the toggle: true if the address is being hidden.
   */
  addressHidden: boolean;
  address: string;
}

export function trackToggleAddressVisibilityEvent({
  currentRouteName = RouteName.RECEIVE,
  coinType,
  addressIndex,
  addressHidden,
  address,
}: Toggle): void {
  getEventTracker().track({
    name: ActionEventName.TOGGLE_ADDRESS_VISIBILITY,
    properties: {
      current_page: pageOf(currentRouteName),
      coin_type: coinType,
      main_coin_type: getMainCoin(coinType),
      address_index: addressIndex,
      address_hidden: addressHidden,
      address,
    },
  });
}

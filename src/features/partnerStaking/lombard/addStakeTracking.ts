/** Tracking events for staking Bitcoin. */
import type { AddressEntity } from '@/coins/addressEntity';
import { CoinType } from '@/coins/coinType.table';
import { ActionEventName, ViewedEventName } from '@/services/tracking/eventNames.table';
import type { EventProperties } from '@/services/tracking/eventTracker';
import { PropertiesMapper } from '@/services/tracking/pages';
import { getEventTracker } from '@/services/tracking/trackers';
import { RouteName } from '@/utils/routeName.table';
import { StakeTrackingService } from '../stakeTracking';

/**
 * A missing route name is handed to the mapper as it is, since a screen may be shown without a
 * known predecessor.
 */
const toPage = (routeName?: string) => ({ name: PropertiesMapper.mapPageNameFromRouteName(routeName) });

/**
 * Adds the page and the product's fields to each event of this module. The caller's properties are
 * spread last, so a key of the same name replaces the common one.
 */
function track(
  name: ActionEventName | ViewedEventName,
  currentRouteName: RouteName,
  properties: EventProperties,
): void {
  // The lookup is fixed to Bitcoin, which makes the `cert` fields describe the token received for
  // it.
  const { symbol, network, validator, certSymbol, certNetwork } = StakeTrackingService.getValidatorInfo(
    CoinType.BTC86,
  );
  getEventTracker().track({
    name,
    properties: {
      current_page: toPage(currentRouteName),
      symbol,
      network,
      validator,
      cert_symbol: certSymbol,
      cert_network: certNetwork,
      ...properties,
    },
  });
}

/** The address that pays, and the one that receives the LBTC. */
interface Addresses {
  btcAddressEntity: AddressEntity;
  ethAddressEntity: AddressEntity;
}

/**
 * Sends the two address strings only, not the whole entities.
 */
const addressesOf = ({ btcAddressEntity, ethAddressEntity }: Addresses): EventProperties => ({
  user_address: btcAddressEntity.address,
  cert_user_address: ethAddressEntity.address,
});

/**
 * Carries no addresses, because none is chosen when the screen appears. Its signature lets the
 * screen pass it straight to the route effect.
 */
export const trackAddStakeSelectAddressViewedEvent = (fromRouteName?: string): void =>
  track(ViewedEventName.STAKE_ADD_STAKE_SELECT_ADDRESS_VIEW, RouteName.STAKING_SELECT_ADDRESS, {
    from_page: toPage(fromRouteName),
  });

/**
 * The confirmation is reported under the route of the amount form, as are the approval and the
 * completion below.
 */
export const trackAddStakeConfirmationViewedEvent = (addresses: Addresses, fromRouteName?: string): void =>
  track(ViewedEventName.STAKE_ADD_STAKE_CONFIRMATION_VIEW, RouteName.ADD_STAKING_ENTER_AMOUNT, {
    from_page: toPage(fromRouteName),
    ...addressesOf(addresses),
  });

export const trackAddStakeApprovedEvent = (addresses: Addresses): void =>
  track(ActionEventName.ADD_STAKE_APPROVED, RouteName.ADD_STAKING_ENTER_AMOUNT, addressesOf(addresses));

/**
 * Needs the transaction id, so it can be sent only once there is a transaction.
 */
export const trackAddStakeDoneEvent = (addresses: Addresses, txId: string): void =>
  track(ActionEventName.ADD_STAKE_DONE, RouteName.ADD_STAKING_ENTER_AMOUNT, {
    ...addressesOf(addresses),
    tx_id: txId,
  });

/*
 * Reports to the event tracker that a custom network was added or edited. The action type selects
 * an event name and a way of adding from a table, and the network's details become the event's
 * properties, with the node's URL masked on the way.
 */
import { ActionEventName } from '@/services/tracking/eventNames.table';
import { PropertiesMapper } from '@/services/tracking/pages';
import { getEventTracker } from '@/services/tracking/trackers';
import type { CustomEvm } from '@/state/customEvm';
import { maskUrl } from '@/utils/maskUrl';

export enum CustomEvmActionType {
  /** Added at a web page's request. */
  CHAINLIST_ADD,
  MANUAL_ADD,
  MANUAL_EDIT,
}

/**
 * Both ways of adding share one event name and are told apart by `addType`, which an edit doesn't
 * have. A new action type needs an entry here, or tracking it throws.
 */
const EVENTS = {
  [CustomEvmActionType.CHAINLIST_ADD]: { name: ActionEventName.CUSTOM_EVM_ADD_CHAIN, addType: 'chainlist' },
  [CustomEvmActionType.MANUAL_ADD]: { name: ActionEventName.CUSTOM_EVM_ADD_CHAIN, addType: 'manual' },
  [CustomEvmActionType.MANUAL_EDIT]: { name: ActionEventName.CUSTOM_EVM_EDIT_CHAIN, addType: undefined },
};

export function trackAddOrEditCustomEvmEvent({
  customEvm,
  currentRouteName,
  actionType,
}: {
  customEvm: CustomEvm;
  currentRouteName?: string;
  actionType: CustomEvmActionType;
}): void {
  const event = EVENTS[actionType];
  // Tests the entry and not the action type, because `CHAINLIST_ADD` is 0 and would count as
  // missing.
  if (!event) throw new Error(`trackAddOrEditCustomEvmEvent not supported actionType=${actionType}`);
  getEventTracker().track({
    name: event.name,
    properties: {
      current_page: { name: PropertiesMapper.mapPageNameFromRouteName(currentRouteName) },
      network_name: customEvm.name,
      chain_id: customEvm.chainId,
      // The URL may contain the user's key for a provider.
      rpc_url: maskUrl(customEvm.rpcUrl),
      symbol: customEvm.symbol,
      explorer_url: customEvm.explorerUrl ?? '',
      add_type: event.addType,
    },
  });
}

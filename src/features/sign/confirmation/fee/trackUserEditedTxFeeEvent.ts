/*
 * Reports to the event tracker that a user has edited a transaction fee, passing the given fee
 * fields through unchanged and replacing the raw route name with the mapped page name.
 */
import { ActionEventName } from '@/services/tracking/eventNames.table';
import { PropertiesMapper } from '@/services/tracking/pages';
import { getEventTracker } from '@/services/tracking/trackers';

interface EditedFee {
  oldFee?: string;
  newFee: string;
  network?: string;
  symbol: string;
  currentRouteName?: string;
}

export function trackUserEditedTxFeeEvent({ currentRouteName, ...fee }: EditedFee): void {
  getEventTracker().track({
    name: ActionEventName.TX_CONFIRMATION_EDIT_TX_FEE,
    properties: {
      current_page: { name: PropertiesMapper.mapPageNameFromRouteName(currentRouteName) },
      ...fee,
    },
  });
}

import { selectDomainState } from '@/state/hooks';
import { getStore } from '@/state/store';
import { named } from '@/utils/names';
import { ActionEventName, ViewedEventName } from './eventNames.table';
import type { EventProperties } from './eventTracker';
import { PageName, PropertiesMapper, trackViewedEvent } from './pages';
import { getEventTracker } from './trackers';

export const RepairCardFailedReason = named(['UserCancelled', 'NoWallet']);
export type RepairCardFailedReason = keyof typeof RepairCardFailedReason;

const currentRouteName = () => selectDomainState(getStore().getState()).route.currentRoute?.routeName ?? '';

function track(name: ActionEventName, properties?: EventProperties): void {
  getEventTracker().track({
    name,
    properties: {
      current_page: { name: PropertiesMapper.mapPageNameFromRouteName(currentRouteName()) },
      to_page: { name: PageName.UNKNOWN },
      ...properties,
    },
  });
}

export const trackRepairCardAlertViewed = () =>
  trackViewedEvent({ eventName: ViewedEventName.REPAIR_CARD_VIEW, currentRouteName: currentRouteName() });
export const trackRepairCardStarted = () => track(ActionEventName.REPAIR_CARD_START);
export const trackRepairCardFailed = (reason: RepairCardFailedReason) =>
  track(ActionEventName.REPAIR_CARD_FAIL, { reason });
export const trackRepairCardSucceeded = (wasAlreadyPaired: boolean) =>
  track(ActionEventName.REPAIR_CARD_SUCCESS, { was_already_paired: wasAlreadyPaired });
export const trackRepairCardResetInitiated = () => track(ActionEventName.REPAIR_CARD_RESET_INITIATED);
export const trackRestoreHotWalletOverwriteConfirmed = () =>
  track(ActionEventName.RESTORE_HOT_WALLET_OVERWRITE_CONFIRMED);

import { named } from '@/utils/names';
import type { RouteName } from '@/utils/routeName.table';
import type { ActionEventName } from './eventNames.table';
import { PropertiesMapper, pageOf } from './pages';
import { getEventTracker } from './trackers';

/** What is reset. */
export const ResetType = named(['COLD', 'ALL']);
export type ResetType = keyof typeof ResetType;

/** Where the reset was started. */
export const ResetEntryPoint = named(['BLE_SEARCH', 'CARD_SETTING', 'RO_NFC_PAIRING']);
export type ResetEntryPoint = keyof typeof ResetEntryPoint;

export interface ResetWalletEvent {
  eventName: (typeof ActionEventName)[`RESET_${'CARD' | 'WALLET'}_${'CONFIRM_RESET' | 'COMPLETE'}`];
  currentRouteName?: RouteName;
  toRouteName?: RouteName;
  type: ResetType;
  resetCardId?: string | undefined;
  entryPoint?: ResetEntryPoint | undefined;
}

/** The event for every reset, of one card or of everything. */
export function trackResetWalletActionEvent(event: ResetWalletEvent): void {
  getEventTracker().track({
    name: event.eventName,
    properties: {
      current_page: { name: PropertiesMapper.mapPageNameFromRouteName(event.currentRouteName) },
      to_page: pageOf(event.toRouteName),
      type: event.type,
      reset_card_id: event.resetCardId,
      entry_point: event.entryPoint,
    },
  });
}

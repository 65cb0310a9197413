import type { RouteName } from '@/utils/routeName.table';
import type { ActionEventName } from './eventNames.table';
import { PropertiesMapper, pageOf } from './pages';
import { getEventTracker } from './trackers';

export interface ResetWalletEvent {
  eventName: (typeof ActionEventName)[`RESET_${'CARD' | 'WALLET'}_${'CONFIRM_RESET' | 'COMPLETE'}`];
  currentRouteName?: RouteName;
  toRouteName?: RouteName;
  /** What is reset. */
  type: string;
  resetCardId?: string;
  entryPoint?: string;
}

/** The one event of every reset, of a card or of everything. */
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

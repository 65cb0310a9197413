import { OrderStatus } from '@/state/exchangeOrder';
import type { TextKey } from '@/ui/i18n/translations';
import type { SolidColorRole } from '@/ui/theme/useColors';

/** The text and colour of each status. An unknown status is not shown. */
export const ORDER_STATUS: Readonly<Record<OrderStatus, { textKey: TextKey; color: SolidColorRole }>> = {
  [OrderStatus.InProgress]: { textKey: 'cmm_inProgress', color: 'text3' },
  [OrderStatus.Completed]: { textKey: 'cmm_completed', color: 'success' },
  [OrderStatus.Failed]: { textKey: 'cmm_failed', color: 'text3' },
  [OrderStatus.Pending]: { textKey: 'cmm_transactionPending', color: 'error' },
};

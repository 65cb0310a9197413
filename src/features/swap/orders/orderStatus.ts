import { OrderStatus } from '@/state/exchangeOrder';
import type { TextKey } from '@/ui/i18n/translations';
import type { SolidColorRole } from '@/ui/theme/useColors';

/** What people are told of an order. One whose status nobody knows says nothing. */
export const ORDER_STATUS: Readonly<Record<OrderStatus, { textKey: TextKey; color: SolidColorRole }>> = {
  [OrderStatus.InProgress]: { textKey: 'cmm_inProgress', color: 'text3' },
  [OrderStatus.Completed]: { textKey: 'cmm_completed', color: 'success' },
  [OrderStatus.Failed]: { textKey: 'cmm_failed', color: 'text3' },
  [OrderStatus.Pending]: { textKey: 'cmm_transactionPending', color: 'error' },
};

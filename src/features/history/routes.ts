/*
 * Ties the name of each history route to the values it takes and to a screen that is imported only
 * when its loader runs.
 */
import type { HistoryEntity } from '@/database/transactions/historyEntity';
import { screens } from '@/features/navigation/screens';

export interface HistoryRoutes {
  HISTORY: undefined;
  HISTORY_DETAIL: { historyEntity: HistoryEntity };
}

export const historyScreens = screens<HistoryRoutes>({
  HISTORY: async () => (await import('./HistoryScreen')).HistoryScreen,
  HISTORY_DETAIL: async () =>
    (await import('./detail/SoftwareWalletHistoryDetail')).SoftwareWalletHistoryDetail,
});

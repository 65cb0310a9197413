/*
 * Registers the coin management screen with a loader that imports its module when called.
 */
import { screens } from '@/features/navigation/screens';

export interface ManageCoinsRoutes {
  MANAGE_LIST: undefined;
}

export const manageCoinsScreens = screens<ManageCoinsRoutes>({
  MANAGE_LIST: async () => (await import('./WalletManageScreen')).WalletManageScreen,
});

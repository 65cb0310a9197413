/*
 * Registers the page for custom networks, which takes no parameters and whose module is imported
 * only on demand.
 */
import { screens } from '@/features/navigation/screens';

export interface CustomEvmRoutes {
  MANAGE_CUSTOM_NETWORK: undefined;
}

export const customEvmScreens = screens<CustomEvmRoutes>({
  MANAGE_CUSTOM_NETWORK: async () =>
    (await import('./ManageCustomNetworkContainer')).ManageCustomNetworkContainer,
});

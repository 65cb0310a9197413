import { type NoRoutes, screens } from '@/features/navigation/screens';

export type WalletConnectRoutes = NoRoutes;

export const walletConnectScreens = screens<WalletConnectRoutes>({}, 'walletConnect');

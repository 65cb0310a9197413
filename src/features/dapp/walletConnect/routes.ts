import type { NavigatorScreenParams } from '@react-navigation/native';
import { screens } from '@/features/navigation/screens';
import type { ConnectOriginated } from '@/state/walletConnect';

/** The steps of a connection. Each screen replaces the previous one. */
export interface WalletConnectStackRoutes {
  WALLET_CONNECT_SCAN: undefined;
  /** `deeplinkUri` contains a secret key: mask it in logs. Without an origin, it came from a link. */
  WALLET_CONNECT_CONNECTOR: { deeplinkUri: string; connectOriginated?: ConnectOriginated };
  WALLET_CONNECT_MAIN: undefined;
  WALLET_CONNECT_SESSION: undefined;
}

export interface WalletConnectRoutes {
  WALLET_CONNECT_NAVIGATOR: NavigatorScreenParams<WalletConnectStackRoutes>;
}

export const walletConnectScreens = screens<WalletConnectRoutes>({
  WALLET_CONNECT_NAVIGATOR: async () => (await import('./WalletConnectNavigator')).WalletConnectNavigator,
});

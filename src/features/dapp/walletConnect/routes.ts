import type { NavigatorScreenParams } from '@react-navigation/native';
import { screens } from '@/features/navigation/screens';
import type { ConnectOriginated } from '@/state/walletConnect';

/** From a pairing address to a connection; each takes the place of the one before. */
export interface WalletConnectStackRoutes {
  WALLET_CONNECT_SCAN: undefined;
  /** `deeplinkUri` holds the pairing's key: whoever records routes masks it. Without an origin, it came by a link. */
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

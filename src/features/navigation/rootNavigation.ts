import { CommonActions, createNavigationContainerRef, StackActions } from '@react-navigation/native';
import type { WalletMode } from '@/utils/cardId';
import { RouteName } from '@/utils/routeName.table';
import type { RouteParams } from './routeParams';

export const navigationRef = createNavigationContainerRef<RouteParams>();

/** For code outside of screens. Does nothing until the navigation container has taken the reference. */
export const RootNavigation = {
  navigationRef,

  navigate(routeName: RouteName, params?: object): void {
    if (navigationRef.isReady()) navigationRef.dispatch(CommonActions.navigate(routeName, params));
  },

  goBack(): void {
    if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
  },

  /** Opens a page inside of the application, in the theme of a wallet mode. */
  navigateToWebViewScreen(url: string, walletMode: WalletMode, label?: string): void {
    RootNavigation.navigate(RouteName.WEB2_VIEW, { url, walletMode, label });
  },

  navigateToWalletConnectFromDeeplink(url: string): void {
    if (!navigationRef.isReady()) return;
    navigationRef.dispatch(
      StackActions.push(RouteName.WALLET_CONNECT_NAVIGATOR, {
        screen: RouteName.WALLET_CONNECT_CONNECTOR,
        params: { deeplinkUri: url },
      }),
    );
  },
};

import { CommonActions, createNavigationContainerRef, StackActions } from '@react-navigation/native';
import type { WalletMode } from '@/utils/cardId';
import { RouteName } from '@/utils/routeName.table';
import type { RouteParams } from './routeParams';

/** Parameters may be left out where a screen doesn't insist on them. */
type RouteArguments<Name extends keyof RouteParams> = undefined extends RouteParams[Name]
  ? [params?: RouteParams[Name]]
  : [params: RouteParams[Name]];

export const navigationRef = createNavigationContainerRef<RouteParams>();

/** For code outside of screens. Does nothing until the navigation container has taken the reference. */
export const RootNavigation = {
  navigationRef,

  navigate<Name extends keyof RouteParams>(routeName: Name, ...[params]: RouteArguments<Name>): void {
    if (navigationRef.isReady()) navigationRef.dispatch(CommonActions.navigate(routeName, params));
  },

  goBack(): void {
    if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
  },

  /** Opens a page inside of the application, in the theme of a wallet mode. */
  navigateToWebViewScreen(url: string, walletMode: WalletMode, title?: string): void {
    RootNavigation.navigate(RouteName.WEB2_VIEW, { url, walletMode, title });
  },

  /** At once, or as soon as there are screens: what starts the application comes before them. */
  whenReady(run: () => void): void {
    if (navigationRef.isReady()) {
      run();
      return;
    }
    const unsubscribe = navigationRef.addListener('ready', () => {
      unsubscribe();
      run();
    });
  },

  navigateToWalletConnectFromDeeplink(url: string): void {
    // There is one connection at a time: the next one takes the place of the last.
    const isOpen = navigationRef.getRootState()?.routes.at(-1)?.name === RouteName.WALLET_CONNECT_NAVIGATOR;
    navigationRef.dispatch(
      (isOpen ? StackActions.replace : StackActions.push)(RouteName.WALLET_CONNECT_NAVIGATOR, {
        screen: RouteName.WALLET_CONNECT_CONNECTOR,
        params: { deeplinkUri: url },
      }),
    );
  },
};

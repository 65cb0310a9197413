import { CommonActions, createNavigationContainerRef, StackActions } from '@react-navigation/native';
import { flowActions } from '@/state/flow';
import { getStore } from '@/state/store';
import type { WalletMode } from '@/utils/cardId';
import { RouteName } from '@/utils/routeName.table';
import type { RouteParams } from './routeParams';

/** Pages that belong to no wallet, or that follow the selected one by themselves. */
const OF_NO_WALLET =
  /^(WALLET_HOME_TAB|BROWSER|BROWSER_HOME|WEB2_VIEW|NOTIFICATION_\w+|SETUP_\w+|FIRMWARE_UPDATE)$/;

/** Parameters are optional if the screen doesn't require any. */
type RouteArguments<Name extends keyof RouteParams> = undefined extends RouteParams[Name]
  ? [params?: RouteParams[Name]]
  : [params: RouteParams[Name]];

export const navigationRef = createNavigationContainerRef<RouteParams>();

/** For code outside of components. Does nothing until the navigation container is mounted. */
export const RootNavigation = {
  navigationRef,

  navigate<Name extends keyof RouteParams>(routeName: Name, ...[params]: RouteArguments<Name>): void {
    if (navigationRef.isReady()) navigationRef.dispatch(CommonActions.navigate(routeName, params));
  },

  goBack(): void {
    if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
  },

  /**
   * Closes the pages below the current one that were opened for the selected wallet. Call it before another wallet is
   * selected: a form there would go on with that one, and pay from it what was typed for the first.
   */
  closePagesOfWallet(): void {
    const state = navigationRef.isReady() && navigationRef.getRootState();
    if (!state) return;
    const routes = state.routes.filter(({ name }, index) => index === state.index || OF_NO_WALLET.test(name));
    if (routes.length < state.routes.length)
      navigationRef.dispatch(CommonActions.reset({ ...state, routes, index: routes.length - 1 }));
  },

  /** Opens a page inside the app, with the theme of the given wallet mode. */
  navigateToWebViewScreen(url: string, walletMode: WalletMode, title?: string): void {
    RootNavigation.navigate(RouteName.WEB2_VIEW, { url, walletMode, title });
  },

  /** Runs at once, or when the navigation is ready: links that start the app arrive earlier. */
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
    getStore().dispatch(flowActions.sheetsHidden());
    // Only one connection request is shown at a time: a new one replaces the previous one.
    const isOpen = navigationRef.getRootState()?.routes.at(-1)?.name === RouteName.WALLET_CONNECT_NAVIGATOR;
    navigationRef.dispatch(
      (isOpen ? StackActions.replace : StackActions.push)(RouteName.WALLET_CONNECT_NAVIGATOR, {
        screen: RouteName.WALLET_CONNECT_CONNECTOR,
        params: { deeplinkUri: url },
      }),
    );
  },
};

import { DarkTheme, DefaultTheme, NavigationContainer, type NavigationState } from '@react-navigation/native';
import { useMemo } from 'react';
import { AppModalProvider } from '@/app/alerts/AppModalProvider';
import { RecommendServiceDesModalProvider } from '@/features/dapp/explore/recommendService/RecommendServiceDesModalProvider';
import { IsGuestContextProvider } from '@/features/guest/IsGuestContextProvider';
import { navigationRef } from '@/features/navigation/rootNavigation';
import { ScreenLockContainer } from '@/features/security/lock/ScreenLockContainer';
import { useDispatchScreenLockEffect } from '@/features/security/lock/useDispatchScreenLockEffect';
import {
  type RouteRecord,
  recordableParams,
  useDispatchRouteChanged,
  useDispatchRouteNavigated,
} from '@/state/route';
import { useHasKeptWallet } from '@/state/setup';
import { noteNews } from '@/ui/gestures/secondPress';
import { latePart } from '@/ui/late/latePart';
import { OverlayHost } from '@/ui/overlay/OverlayHost';
import { useTheme } from '@/ui/theme/useTheme';
import { firstFrame } from '@/utils/firstFrame';
import { RouteName } from '@/utils/routeName.table';
import { SoftwareWalletNavigator } from './SoftwareWalletNavigator';
import { useIsInitialRouteWelcome } from './useIsInitialRouteWelcome';

/** Loaded after the first screen has been painted. */
const AppAlerts = latePart(async () => {
  await firstFrame;
  return (await import('@/app/alerts/AppAlerts')).AppAlerts;
});

/** Its page says what the welcome screen would hide, and leads back to it. */
const KEPT_WALLET_BEFORE_WELCOME = {
  index: 1,
  routes: [{ name: RouteName.WELCOME }, { name: RouteName.OPEN_KEPT_WALLET }],
};

/**
 * The only navigation container, for both wallet modes. It has no URL `linking`, because that would write the
 * parameters of screens into a browser's address bar and history.
 */
export function SoftwareWalletNavigationContainer() {
  const recordRouteState = useRecordRouteState();
  const routeChanged = useDispatchRouteChanged();
  const startsWithWelcome = useIsInitialRouteWelcome();
  const startsWithKeptWallet = useHasKeptWallet() && startsWithWelcome;
  const firstRoute = startsWithKeptWallet
    ? RouteName.OPEN_KEPT_WALLET
    : startsWithWelcome
      ? RouteName.WELCOME
      : RouteName.WALLET;
  const theme = useNavigationTheme();
  useDispatchScreenLockEffect();
  return (
    <NavigationContainer
      ref={navigationRef}
      theme={theme}
      initialState={startsWithKeptWallet ? KEPT_WALLET_BEFORE_WELCOME : undefined}
      onStateChange={recordRouteState}
      onReady={() => routeChanged({ currentRoute: { routeName: firstRoute } })}
    >
      <ScreenLockContainer>
        <OverlayHost>
          <AppModalProvider>
            <IsGuestContextProvider>
              <RecommendServiceDesModalProvider>
                <SoftwareWalletNavigator
                  initialRouteName={startsWithWelcome ? RouteName.WELCOME : RouteName.WALLET_HOME_TAB}
                />
              </RecommendServiceDesModalProvider>
              <AppAlerts />
            </IsGuestContextProvider>
          </AppModalProvider>
        </OverlayHost>
      </ScreenLockContainer>
    </NavigationContainer>
  );
}

/** Stores the visible screen, which is the innermost one with the focus. */
function useRecordRouteState() {
  const routeNavigated = useDispatchRouteNavigated();
  return (state: NavigationState | undefined) => {
    noteNews();
    const record = state && deepestRoute(state);
    if (record) routeNavigated(record);
  };
}

type AnyState = Pick<NavigationState, 'index' | 'routes'>;

function deepestRoute(state: AnyState): RouteRecord | undefined {
  const route = state.routes[state.index];
  if (!route) return undefined;
  if (route.state?.index !== undefined) return deepestRoute(route.state as AnyState);
  return recordOf(route.name, route.params);
}

/** A navigator that is just being opened has no state yet. Its parameters name the screen that it will show. */
function recordOf(name: string, params: { screen?: string; params?: object } | undefined): RouteRecord {
  if (params?.screen) return recordOf(params.screen, params.params);
  return { routeName: name as RouteName, params: recordableParams(params) };
}

/** The theme of the navigation library in our colours. */
function useNavigationTheme() {
  const { colors, isDark } = useTheme();
  return useMemo(() => {
    const base = isDark ? DarkTheme : DefaultTheme;
    return {
      ...base,
      colors: {
        ...base.colors,
        primary: colors.highlight,
        background: colors.background,
        card: colors.background,
        text: colors.text1,
        border: colors.divider,
      },
    };
  }, [colors, isDark]);
}

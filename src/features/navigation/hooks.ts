import { useRoute } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useCallback, useLayoutEffect } from 'react';
import { statusBarOptions } from '@/platform/statusBar';
import { useCurrentRoute } from '@/state/route';
import { useIsScreenLocked } from '@/state/setting';
import { usePageNavigation } from '@/ui/hooks/usePageNavigation';
import type { Theme } from '@/ui/theme/theme';
import { RouteName } from '@/utils/routeName.table';
import type { RouteParams, ScreenParams } from './routeParams';

export type RootNavigationProp = NativeStackNavigationProp<RouteParams>;

/** The navigation of the calling screen. From a nested navigator, it also reaches all outer screens. */
export const useRootNavigation = (): RootNavigationProp => usePageNavigation<RootNavigationProp>();

/** The route parameters of the calling screen, which passes its route name, or all if it has several. */
export function useRouteParams<Name extends keyof ScreenParams>(...names: Name[]): ScreenParams[Name] {
  const { name, params } = useRoute();
  if (!names.includes(name as Name)) throw new Error(`${name} asked for the parameters of ${names}`);
  return params as ScreenParams[Name];
}

export function useGoBack(): () => void {
  const navigation = useRootNavigation();
  return useCallback(() => navigation.goBack(), [navigation]);
}

/** For a page with a theme of its own: clock and battery above it follow that. */
export function useOwnStatusBar({ isDark }: Theme): void {
  const navigation = useRootNavigation();
  // The lock is always dark, and no page of its own.
  const isLocked = useIsScreenLocked();
  useLayoutEffect(
    () => navigation.setOptions(statusBarOptions(isDark || isLocked)),
    [navigation, isDark, isLocked],
  );
}

export function useIsRouteActive(routeName: RouteName): boolean {
  return useCurrentRoute()?.routeName === routeName;
}

/** Returns to the wallet page from anywhere. */
export function usePopToWallet(): () => void {
  const navigation = useRootNavigation();
  return useCallback(
    () => navigation.popTo(RouteName.WALLET_HOME_TAB, { screen: RouteName.WALLET }),
    [navigation],
  );
}

/** Returns to the settings from anywhere. */
export function usePopToSetting(): () => void {
  const navigation = useRootNavigation();
  return useCallback(
    () => navigation.popTo(RouteName.WALLET_HOME_TAB, { screen: RouteName.SETTING }),
    [navigation],
  );
}

/** Opens the wallet page and clears the navigation history. */
export function useResetAndNavigateToWallet(navigation: RootNavigationProp): () => void {
  return useCallback(() => {
    const params = { screen: RouteName.WALLET };
    navigation.reset({ index: 0, routes: [{ name: RouteName.WALLET_HOME_TAB, params }] });
  }, [navigation]);
}

export function useResetAndNavigateToWelcome(navigation: RootNavigationProp): () => void {
  return useCallback(
    () => navigation.reset({ index: 0, routes: [{ name: RouteName.WELCOME }] }),
    [navigation],
  );
}

const MODAL_FADE_MS = 350;

/** Navigates when the closing modal's backdrop has disappeared. */
export function navigateAfterModalBackOverlayFix(action: () => void): void {
  setTimeout(action, MODAL_FADE_MS);
}

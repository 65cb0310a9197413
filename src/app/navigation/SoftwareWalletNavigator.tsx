/*
 * Builds the native stack: the wallet home with its tabs as one screen, then one screen for each
 * entry of `routes`. Mounting it also starts the preloading of the other screens. Transition
 * events of the stack open and close an interaction, of which at most one is held at a time.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { type ComponentType, useEffect, useMemo, useRef } from 'react';
import { withPageBoundary } from '@/features/navigation/PageBoundary';
import type { RouteParams } from '@/features/navigation/routeParams';
import { noHeaderScreenOptions } from '@/features/navigation/screenOptions';
import { statusBarOptions } from '@/platform/statusBar';
import { useIsScreenLocked } from '@/state/setting';
import { ErrorBoundary } from '@/ui/errors/ErrorBoundary';
import { useTheme } from '@/ui/theme/useTheme';
import { beginInteraction } from '@/utils/interactions';
import { RouteName } from '@/utils/routeName.table';
import { NavigatorEffects } from './navigatorEffects';
import { loadScreensWhileIdle, routes } from './routes';
import { HomeTabs } from './WalletHome';

const Stack = createNativeStackNavigator<RouteParams>();

export interface SoftwareWalletNavigatorProps {
  initialRouteName: typeof RouteName.WELCOME | typeof RouteName.WALLET_HOME_TAB;
}

/** The root stack with all screens. */
export function SoftwareWalletNavigator({ initialRouteName }: SoftwareWalletNavigatorProps) {
  // `void` drops the promise, because an effect may return only a cleanup function or nothing. The
  // empty list starts the preloading once per mount.
  useEffect(() => void loadScreensWhileIdle(), []);
  const { isDark } = useTheme();
  // The lock is always dark, and no page of its own.
  const isLocked = useIsScreenLocked();
  return (
    <>
      <Stack.Navigator
        initialRouteName={initialRouteName}
        screenOptions={{ ...noHeaderScreenOptions, ...statusBarOptions(isDark || isLocked) }}
        screenLayout={withPageBoundary}
        screenListeners={useTransitionAsInteraction()}
      >
        <Stack.Screen name={RouteName.WALLET_HOME_TAB} component={HomeTabs} />
        {(Object.entries(routes) as [keyof typeof routes, ComponentType][]).map(([name, component]) => (
          <Stack.Screen key={name} name={name} component={component} />
        ))}
      </Stack.Navigator>
      <ErrorBoundary name="NavigatorEffects">
        <NavigatorEffects />
      </ErrorBoundary>
    </>
  );
}

/** Delays heavy work until a screen's transition is over. */
function useTransitionAsInteraction() {
  // A ref, because the open interaction must outlive renders and changing it must not cause one.
  const end = useRef<() => void>(undefined);
  return useMemo(() => {
    const finish = () => {
      // Called and then cleared, so that an end without a start, or a second end, does nothing.
      end.current?.();
      end.current = undefined;
    };
    const begin = () => {
      // A transition can start before the last one has reported its end. Without this call the
      // older end function would be overwritten, and its interaction would stay open.
      finish();
      end.current = beginInteraction();
    };
    return { transitionStart: begin, transitionEnd: finish };
  }, []);
}

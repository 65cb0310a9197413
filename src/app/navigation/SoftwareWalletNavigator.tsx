import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { type ComponentType, useEffect, useMemo, useRef } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { HomeTabRoutes, RouteParams } from '@/features/navigation/routeParams';
import { noHeaderScreenOptions } from '@/features/navigation/screenOptions';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { textStyle } from '@/ui/theme/scale';
import { useTheme } from '@/ui/theme/useTheme';
import { beginInteraction } from '@/utils/interactions';
import { RouteName } from '@/utils/routeName.table';
import {
  useDisableHardwareBackPressIfWalletPageFocused,
  useTrackViewedEventEffect,
} from './navigatorEffects';
import { homeTabs, loadScreensWhileIdle, routes } from './routes';

const Stack = createNativeStackNavigator<RouteParams>();
const Tabs = createBottomTabNavigator<Pick<HomeTabRoutes, keyof HomeTabRoutes>>();

export interface SoftwareWalletNavigatorProps {
  initialRouteName: typeof RouteName.WELCOME | typeof RouteName.WALLET_HOME_TAB;
}

/** The root stack, with every screen of the route list. */
export function SoftwareWalletNavigator({ initialRouteName }: SoftwareWalletNavigatorProps) {
  useDisableHardwareBackPressIfWalletPageFocused();
  useTrackViewedEventEffect();
  useEffect(() => void loadScreensWhileIdle(), []);
  return (
    <Stack.Navigator
      initialRouteName={initialRouteName}
      screenOptions={noHeaderScreenOptions}
      screenListeners={useTransitionAsInteraction()}
    >
      <Stack.Screen name={RouteName.WALLET_HOME_TAB} component={HomeTabs} />
      {(Object.entries(routes) as [keyof typeof routes, ComponentType][]).map(([name, component]) => (
        <Stack.Screen key={name} name={name} component={component} />
      ))}
    </Stack.Navigator>
  );
}

/** Heavy work waits until a screen has arrived. */
function useTransitionAsInteraction() {
  const end = useRef<() => void>(undefined);
  return useMemo(() => {
    const finish = () => {
      end.current?.();
      end.current = undefined;
    };
    const begin = () => {
      finish();
      end.current = beginInteraction();
    };
    return { transitionStart: begin, transitionEnd: finish };
  }, []);
}

/** The usual 49 cut the labels off. */
const TAB_BAR_HEIGHT = 58;

/** The bar is there from the start. Moving in, it would draw each frame, and the home beside it begin anew each time. */
const AT_ONCE = { show: { animation: 'timing', config: { duration: 0 } } } as const;

function HomeTabs() {
  const { colors } = useTheme();
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  return (
    <Tabs.Navigator
      screenOptions={{
        headerShown: false,
        tabBarActiveTintColor: colors.text1,
        tabBarInactiveTintColor: colors.text3,
        tabBarLabelStyle: textStyle.label,
        tabBarVisibilityAnimationConfig: AT_ONCE,
        tabBarStyle: {
          height: TAB_BAR_HEIGHT + bottom,
          backgroundColor: colors.background,
          borderTopColor: colors.divider,
        },
      }}
    >
      {homeTabs.map(({ routeName, labelKey, icon, component }) => (
        <Tabs.Screen
          key={routeName}
          name={routeName}
          component={component}
          options={{
            tabBarLabel: t(labelKey),
            tabBarIcon: ({ focused }) => <Icon name={icon} color={focused ? 'text1' : 'text3'} />,
          }}
        />
      ))}
    </Tabs.Navigator>
  );
}

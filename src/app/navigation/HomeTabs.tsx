import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { withPageBoundary } from '@/features/navigation/PageBoundary';
import type { HomeTabRoutes } from '@/features/navigation/routeParams';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { textStyle } from '@/ui/theme/scale';
import { useTheme } from '@/ui/theme/useTheme';
import { homeTabs } from './routes';

const Tabs = createBottomTabNavigator<Pick<HomeTabRoutes, keyof HomeTabRoutes>>();

/** The default height of 49 cuts off the labels. */
const TAB_BAR_HEIGHT = 58;

/** No animation: it would re-render the bar and the home screen on every frame. */
const AT_ONCE = { show: { animation: 'timing', config: { duration: 0 } } } as const;

export function HomeTabs() {
  const { colors } = useTheme();
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  return (
    <Tabs.Navigator
      screenLayout={withPageBoundary}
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

import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { withPageBoundary } from '@/features/navigation/PageBoundary';
import type { HomeTabRoutes } from '@/features/navigation/routeParams';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import type { IconName } from '@/ui/icon/icons.table';
import { Text } from '@/ui/text/Text';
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
        // `TabLabel` draws it: the navigator draws each icon twice and moves both when the tab changes.
        tabBarIcon: () => null,
        tabBarIconStyle: styles.gone,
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
            // iPhones with large letters show it while a tab is held.
            title: t(labelKey),
            tabBarAccessibilityLabel: t(labelKey),
            tabBarLabel: ({ focused }) => <TabLabel icon={icon} text={t(labelKey)} isCurrent={focused} />,
          }}
        />
      ))}
    </Tabs.Navigator>
  );
}

interface LabelProps {
  icon: IconName;
  text: string;
  isCurrent: boolean;
}

/** Ignores the system's font size, like all texts. */
function TabLabel({ icon, text, isCurrent }: LabelProps) {
  const color = isCurrent ? 'text1' : 'text3';
  return (
    <View style={styles.tab}>
      <Icon name={icon} color={color} />
      <Text variant="label" color={color} numberOfLines={1}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  gone: { display: 'none' },
  tab: { alignItems: 'center', gap: 2, paddingTop: 2 },
});

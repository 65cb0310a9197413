import { useState } from 'react';
import { View } from 'react-native';
import Animated, { useAnimatedRef } from 'react-native-reanimated';
import {
  ScrollableTabViewContainer,
  ScrollableTabViewPage,
} from '@/ui/scrollableTabs/ScrollableTabViewContainer';
import { useScrollableTabViewList } from '@/ui/scrollableTabs/useScrollableTabViewList';
import { TabBarView } from '@/ui/tabs/TabBarView';
import { Tabs } from '@/ui/tabs/Tabs';
import { ToggleTabs } from '@/ui/tabs/ToggleTabs';
import { useSelectTabs } from '@/ui/tabs/useSelectTabs';
import { useTabItems } from '@/ui/tabs/useTabItems';
import { Text } from '@/ui/text/Text';
import { makeStyles } from '@/ui/theme/useTheme';

const RAMPS = [
  { key: 'on', name: 'Deposit' },
  { key: 'off', name: 'Withdraw to bank' },
];

/** More than a small phone holds. */
const LONG = [
  'Übersicht',
  'Sammlerstücke',
  'Auf ein Bankkonto auszahlen',
  'Benachrichtigungseinstellungen',
].map(name => ({ key: name, name }));

/** Tab bars, and swiped pages under a header that scrolls away. */
export function TabGallery() {
  const styles = useStyles();
  const tabs = useTabItems(true);
  const pages = useSelectTabs({ tabs });
  const ramps = useSelectTabs({ tabs: RAMPS });
  const [refreshing, setRefreshing] = useState(false);
  const refresh = () => {
    setRefreshing(true);
    setTimeout(() => setRefreshing(false), 1000);
  };
  return (
    <View style={{ gap: 16 }}>
      <ToggleTabs tabs={RAMPS} tabIndex={ramps.tabIndex} onTabChanged={ramps.onTabChanged} />
      <ToggleTabs tabs={LONG.slice(2)} tabIndex={RAMPS.length - 1} onTabChanged={() => {}} />
      <Tabs tabs={LONG} currentIndex={LONG.length - 1} onTabChanged={() => {}} />
      <View style={styles.phone}>
        <ScrollableTabViewContainer
          index={pages.tabIndex}
          onIndexChange={pages.onTabIndexChanged}
          refreshing={refreshing}
          onRefresh={refresh}
          renderHeader={() => (
            <View style={styles.header}>
              <Text variant="figure" numeric>
                $ 42,058.30
              </Text>
            </View>
          )}
          renderTabBar={() => (
            <TabBarView
              style={styles.bar}
              tabs={tabs.map(tab => ({ ...tab, isBadgeVisible: tab.key === 'earn' }))}
              tabIndex={pages.tabIndex}
              onTabChanged={pages.onTabChanged}
            />
          )}
        >
          {tabs.map((tab, index) => (
            <ScrollableTabViewPage key={tab.key}>
              <Rows name={tab.name} index={index} count={[40, 12, 2][index] ?? 0} />
            </ScrollableTabViewPage>
          ))}
        </ScrollableTabViewContainer>
      </View>
    </View>
  );
}

function Rows({ name, index, count }: { name: string; index: number; count: number }) {
  const styles = useStyles();
  const list = useAnimatedRef<Animated.ScrollView>();
  return (
    <Animated.ScrollView ref={list} testID={`page_${index}`} {...useScrollableTabViewList(index, list)}>
      {Array.from({ length: count }, (_, row) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the rows are nothing but their numbers
        <View key={row} style={styles.row}>
          <Text>
            {name} {row + 1}
          </Text>
        </View>
      ))}
    </Animated.ScrollView>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  phone: { height: 480, backgroundColor: colors.background },
  header: { height: 160, justifyContent: 'center', backgroundColor: colors.background },
  bar: { borderBottomWidth: 1, borderColor: colors.divider },
  row: { height: 72, justifyContent: 'center' },
}));

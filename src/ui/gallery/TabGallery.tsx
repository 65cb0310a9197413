/*
 * Shows toggles, a strip with more tabs than fit, and a list in a phone-sized box whose tab bar is
 * part of its own header. Choosing a tab there changes the index kept by the hook; the index picks
 * a page, and the page supplies the rows and the list key.
 */
import { View } from 'react-native';
import { EmptyState } from '@/ui/list/EmptyState';
import { RecyclerView } from '@/ui/list/RecyclerView';
import { TabBarView } from '@/ui/tabs/TabBarView';
import { Tabs } from '@/ui/tabs/Tabs';
import { ToggleTabs } from '@/ui/tabs/ToggleTabs';
import { useSelectTabs } from '@/ui/tabs/useSelectTabs';
import { Text } from '@/ui/text/Text';
import { height } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';

const RAMPS = [
  { key: 'on', name: 'Deposit' },
  { key: 'off', name: 'Withdraw to bank' },
];

/**
 * Used twice, for the height of the header's first part and for what the list is told through
 * getHeaderHeight, so that the two can't drift apart. The tab bar below that part isn't counted
 * in.
 */
const HEADER = 160;

/** Too many for a small phone. */
const LONG = [
  'Übersicht',
  'Sammlerstücke',
  'Auf ein Bankkonto auszahlen',
  'Benachrichtigungseinstellungen',
].map(name => ({ key: name, name }));

/**
 * Each tab carries its own rows: 'coins' gets "Crypto 1" to "Crypto 40", 'orders' gets three, and
 * 'nft' gets an empty array, which brings up the empty state. The same objects serve as tabs and
 * as pages, so one index fits both.
 */
const PAGES = [
  { key: 'coins', name: 'Crypto', count: 40 },
  { key: 'orders', name: 'Orders', count: 3 },
  { key: 'nft', name: 'NFT', count: 0, isBadgeVisible: true },
].map(tab => ({ ...tab, rows: Array.from({ length: tab.count }, (_, row) => `${tab.name} ${row + 1}`) }));

export function TabGallery() {
  const styles = useStyles();
  // Two separate calls, so switching the pages leaves the toggle above alone.
  const pages = useSelectTabs({ tabs: PAGES });
  const ramps = useSelectTabs({ tabs: RAMPS });
  // An index outside the array would give undefined; the list then gets no rows and no key instead
  // of failing.
  const page = PAGES[pages.tabIndex];
  // Two of the samples are fixed on their last tab and ignore presses. LONG.slice(2) leaves two
  // names, and RAMPS.length - 1 is 1, the second of them; this holds only while both have two
  // entries. The strip stands at index 3 of 4, so the chosen tab is the one furthest along.
  return (
    <View style={{ gap: 16 }}>
      <ToggleTabs tabs={RAMPS} tabIndex={ramps.tabIndex} onTabChanged={ramps.onTabChanged} />
      <ToggleTabs tabs={LONG.slice(2)} tabIndex={RAMPS.length - 1} onTabChanged={() => {}} />
      <Tabs tabs={LONG} currentIndex={LONG.length - 1} onTabChanged={() => {}} />
      <View style={styles.phone}>
        <RecyclerView
          data={page?.rows ?? []}
          listKey={page?.key}
          getHeaderHeight={() => HEADER}
          initialItemHeight={height.row}
          rowRenderer={({ item }) => (
            <View style={styles.row}>
              <Text>{item}</Text>
            </View>
          )}
          headerComponent={
            <>
              <View style={styles.header}>
                <Text variant="figure" numeric>
                  $ 42,058.30
                </Text>
              </View>
              <TabBarView
                style={styles.bar}
                tabs={PAGES}
                tabIndex={pages.tabIndex}
                onTabChanged={pages.onTabChanged}
              />
            </>
          }
          emptyComponent={
            <EmptyState
              icon="image"
              title="No collectibles yet"
              description="What this address holds shows here."
            />
          }
        />
      </View>
    </View>
  );
}

/**
 * A row is as high as the initialItemHeight given to the list, so the first estimate is already
 * right.
 */
const useStyles = makeStyles(({ colors }) => ({
  phone: { height: 480, backgroundColor: colors.background },
  header: { height: HEADER, justifyContent: 'center' },
  bar: { borderBottomWidth: 1, borderColor: colors.divider },
  row: { height: height.row, justifyContent: 'center' },
}));

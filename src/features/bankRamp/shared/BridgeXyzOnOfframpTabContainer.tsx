/*
 * Couples a row of tab buttons with pages that can be swiped. Both work on the single `tabIndex`
 * from `useSelectTabs`, so a press and a swipe change the same selection.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { PagedTabs } from '@/ui/tabs/PagedTabs';
import { ToggleTabs } from '@/ui/tabs/ToggleTabs';
import { useSelectTabs } from '@/ui/tabs/useSelectTabs';
import { space } from '@/ui/theme/scale';
import { Tabs } from '../tabs';

interface Props {
  /** Any other value selects the first tab. */
  defaultTab?: string;
  /**
   * The record demands content for both tabs, and the two nodes are handed to the pager together.
   */
  tabRouteMap: Record<Tabs, ReactNode>;
  onTabPressed?: (tab: Tabs) => void;
}

/**
 * Must keep the order of `tabs` below, because one index addresses both lists.
 */
const KEYS = [Tabs.Onramp, Tabs.Offramp];

/** Two tabs for deposits and payouts, with swipe. */
export function BridgeXyzOnOfframpTabContainer({ defaultTab, tabRouteMap, onTabPressed }: Props) {
  const { t } = useTranslation();
  const tabs = [
    { key: Tabs.Onramp, name: t('bridgeXyz_welcome_tab1') },
    { key: Tabs.Offramp, name: t('bridgeXyz_welcome_tab2') },
  ];
  // `indexOf` gives -1 for a missing or unknown value, which `Math.max` raises to 0.
  // `Tabs.Offramp` gives 1 and opens the second tab.
  const { tabIndex, onTabChanged, onTabIndexChanged } = useSelectTabs({
    tabs,
    defaultTabIndex: Math.max(0, KEYS.indexOf(defaultTab as Tabs)),
    // The cast holds because the keys come from `tabs`, which contains only members of `Tabs`.
    onTabPressed: key => onTabPressed?.(key as Tabs),
  });
  return (
    <>
      <View style={styles.tabs}>
        <ToggleTabs tabs={tabs} tabIndex={tabIndex} onTabChanged={onTabChanged} />
      </View>
      <View style={styles.pages}>
        <PagedTabs index={tabIndex} onIndexChange={onTabIndexChanged}>
          {KEYS.map(key => (
            <View key={key} style={styles.pages}>
              {tabRouteMap[key]}
            </View>
          ))}
        </PagedTabs>
      </View>
    </>
  );
}

const styles = StyleSheet.create({ tabs: { paddingVertical: space.xs }, pages: { flex: 1 } });

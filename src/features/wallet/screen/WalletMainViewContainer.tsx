/*
 * Assembles the wallet page and holds the state that its parts share. Each added tab has a
 * `WalletTabSource` that reports its content through `showTab`, and the entry of the drawn tab is
 * handed to the one list below the header. The header's button, pulling the list and the notice's
 * retry all go through `refreshAll`, which refreshes the total and the drawn tab. The place of the
 * tab bar travels in a ref: the bar in the list writes it, and `StickyTabs` reads it while
 * scrolling.
 */
import { startTransition, useCallback, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { filterDeprecatedCoinTypes } from '@/coins/deprecation';
import { useRootNavigation } from '@/features/navigation/hooks';
import { useIsRecoveredWallet } from '@/features/pageActions/useCheckWallet';
import { useWalletPageActions } from '@/features/pageActions/useWalletPageActions';
import { useCurrentWalletsByFilter } from '@/services/wallets/walletHooks';
import type { UiWalletItem } from '@/services/wallets/walletRows';
import { useCardIdV2 } from '@/state/currentCard';
import { flowActions } from '@/state/flow';
import { getStore } from '@/state/store';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { LaterWhileCovered } from '@/ui/list/LaterWhileCovered';
import { LoadingRows } from '@/ui/list/LoadingShape';
import { WalletTab } from '@/ui/tabs/useTabItems';
import { RECEIVE, SEND, TransferActionSheet } from '../actions/TransferActionSheets';
import { AddressSearchNotice } from '../notices/AddressSearchNotice';
import { DeprecatedCoinListView } from '../notices/DeprecatedCoinListView';
import { COMING, type ShownTab, WalletTabSource } from '../tabs/WalletTabSource';
import { TokenListViewContainer } from '../tokens/TokenListViewContainer';
import { useMemoUiWalletItems } from '../useUiWalletItems';
import { StaleNotice } from './StaleNotice';
import { StickyTabs } from './StickyTabs';
import { SwitchWalletHeaderContainer } from './SwitchWalletHeader';
import { useRefreshWallet } from './useRefreshWallet';
import { TrackingEventTab, WalletEventsTracker } from './WalletEventsTracker';
import { WalletPageHeader } from './WalletPageHeader';
import { useWalletScreenContext } from './WalletScreenProvider';

/**
 * One shared array, so the memo of `deprecatedCoins` and the list's props don't change on each
 * render while there are no items.
 */
const NONE: UiWalletItem[] = [];

/**
 * Defined outside of the component, so the memoised header gets the same function on each render.
 */
const openAccounts = () => getStore().dispatch(flowActions.setIsAccountManagementModalVisible(true));

/** Everything on the wallet page. */
export function WalletMainViewContainer() {
  const { t } = useTranslation();
  const wallets = useCurrentWalletsByFilter({ walletEnabled: true, includeAllAddresses: false });
  const walletItems = useMemoUiWalletItems(wallets) ?? NONE;
  const deprecatedCoins = useMemo(() => filterDeprecatedCoinTypes(walletItems), [walletItems]);
  const [isDeprecatedListShown, setIsDeprecatedListShown] = useState(false);
  const showDeprecatedList = useCallback(() => setIsDeprecatedListShown(true), []);
  const { isLoading, isRefreshing, isUnknown, onRefresh } = useRefreshWallet(wallets);
  const [trackedTab, setTrackedTab] = useState(TrackingEventTab.Crypto);
  const isRecovered = useIsRecoveredWallet();
  const cardId = useCardIdV2();
  const { addedTabs, drawnTab, walletScreenLoading, walletScreenRefetch } = useWalletScreenContext();
  // What each added tab has last reported. A tab without an entry hasn't reported yet.
  const [shownTabs, setShownTabs] = useState<Partial<Record<WalletTab, ShownTab>>>({});
  // The update builds on the latest state, so two tabs that report at once don't overwrite each
  // other. As a transition, it lets a press go first.
  const showTab = useCallback(
    (shown: ShownTab) => startTransition(() => setShownTabs(latest => ({ ...latest, [shown.tab]: shown }))),
    [],
  );
  // Undefined stands for the coins, which come from `walletItems`. Another tab gets the `COMING`
  // placeholder under its own key until its source reports.
  const shownTab =
    drawnTab === WalletTab.Wallet ? undefined : (shownTabs[drawnTab] ?? { ...COMING, tab: drawnTab });
  // Only pulling the list shows its refresh spinner.
  const [isPulled, setIsPulled] = useState(false);
  const refreshAll = useCallback(() => {
    // Ends an earlier pull, so a refresh by the button or the notice doesn't show the list's
    // spinner.
    setIsPulled(false);
    // The total is visible on every tab, so it is always refreshed.
    onRefresh();
    walletScreenRefetch?.();
  }, [onRefresh, walletScreenRefetch]);
  const pull = useCallback(() => {
    refreshAll();
    // Must follow `refreshAll`, which sets this to false. Both updates are batched, and the last
    // one, true, wins.
    setIsPulled(true);
  }, [refreshAll]);
  // Covers the total and the drawn tab: if the total is done but the tab still loads, the page
  // stays busy.
  const isBusy = isRefreshing || walletScreenLoading;
  const navigation = useRootNavigation();
  const { navigateToNotificationCenter, navigateToManage } = useWalletPageActions();
  const openNotifications = useCallback(() => navigateToNotificationCenter(), [navigateToNotificationCenter]);
  const openHistory = useCallback(() => navigation.navigate('HISTORY'), [navigation]);
  // A ref, because a new layout shouldn't render the whole page. The height of 0 means "not laid
  // out yet" and keeps the copy of the bar hidden. With y 300 and height 48, the copy appears at
  // an offset of 301, not at 300.
  const barPlace = useRef({ y: 0, height: 0 });
  // Reads the ref when called, so the function stays the same and still returns the latest height
  // above the tab bar, without the bar itself.
  const getHeaderHeight = useCallback(() => barPlace.current.y, []);
  // Spread into both the bar in the list and its copy at the top, so the two behave alike. The
  // object is new on each render, but the memoised page header compares the single fields.
  const bar = {
    // Without a wallet, no tab is loaded, and the button leads to setting one up.
    onPressManageTab: isRecovered ? shownTab?.onPressManage : navigateToManage,
    setTrackingEventTab: setTrackedTab,
  };
  return (
    <View style={styles.screen}>
      <WalletEventsTracker tab={trackedTab} />
      <SwitchWalletHeaderContainer
        onPressNotify={openNotifications}
        onSwitchWallet={openAccounts}
        onPressHistory={openHistory}
        onRefresh={isRecovered ? refreshAll : undefined}
        isRefreshing={isBusy}
      />
      {isRecovered &&
        addedTabs.map(entry => (
          <WalletTabSource
            // Remounts the list for another wallet.
            key={`${entry.key} ${cardId}`}
            entry={entry}
            isFocused={entry.key === drawnTab}
            onChange={showTab}
          />
        ))}
      <StickyTabs {...bar} barPlace={barPlace}>
        {onScroll => (
          <LaterWhileCovered>
            <TokenListViewContainer
              onScroll={onScroll}
              getHeaderHeight={getHeaderHeight}
              deprecatedCoins={deprecatedCoins}
              walletItems={walletItems}
              isEmptyWallet={!walletItems.length}
              onPressKnowMore={showDeprecatedList}
              pageHeader={<WalletPageHeader {...bar} isUnknown={isUnknown} barPlace={barPlace} />}
              shownTab={shownTab}
              loadingElement={
                isUnknown ? (
                  <LoadingRows count={walletItems.length} label={t('wallet_con_loading')} />
                ) : undefined
              }
              onRefresh={pull}
              refreshing={isPulled && isBusy}
            />
          </LaterWhileCovered>
        )}
      </StickyTabs>
      {/* Without coins, nothing is fetched, so nothing can be outdated. */}
      {isRecovered && !!walletItems.length && (
        <StaleNotice isLoading={isLoading} isTabOld={shownTab?.isOld} onRetry={refreshAll} />
      )}
      {isRecovered && <AddressSearchNotice isLoading={isLoading} />}
      <TransferActionSheet transfer={SEND} />
      <TransferActionSheet transfer={RECEIVE} />
      <DeprecatedCoinListView
        walletItems={deprecatedCoins}
        showDeprecatedDescription={isDeprecatedListShown}
        setShowDeprecatedDescription={setIsDeprecatedListShown}
      />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });

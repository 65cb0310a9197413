/*
 * Shows a coin's visible addresses as tabs, between a header and a bar that follow the selected
 * one. The route gives the coin and the address to start with; afterwards the selected position is
 * the screen's own state. Each mounted tab reports whether its balance is in view, and the header
 * shows the balance of the current tab while it isn't. If no address is left, the page closes
 * itself.
 */
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLoadEarningInfoListUseCase } from '@/features/earn/earnHooks';
import { useGoBack, useRouteParams } from '@/features/navigation/hooks';
import { announce } from '@/platform/screenReader';
import { CoinUtils } from '@/services/coins/coinUtils';
import { getMarketDataService } from '@/services/market/marketDataService';
import type { WalletEntity } from '@/services/wallets/walletEntity';
import { useOneWalletByFilter } from '@/services/wallets/walletHooks';
import { useScreenFocusEffect } from '@/ui/hooks/screenFocus';
import { useShownCoins } from '@/ui/hooks/useShownCoins';
import { toListText } from '@/ui/i18n/listText';
import { removeParentheses } from '@/ui/names/parentheses';
import { toRowAmount } from '@/ui/numbers/shownAmount';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { PagedTabs } from '@/ui/tabs/PagedTabs';
import { useMountEffect } from '@/utils/hooks/lifecycle';
import { TokenHistoryListContainer } from './scene/TokenHistoryListContainer';
import { TokenPageBottomBarContainer } from './TokenPageBottomBarContainer';
import { TokenPageHeader } from './TokenPageHeader';
import { TokenPageProvider } from './tokenPageContext';

/** The page of a coin or token, with a tab for each visible address. */
export function TokenPageScreen() {
  const { coinType } = useRouteParams('TOKEN_PAGE');
  const wallet = useOneWalletByFilter({ coinType, includeAllAddresses: false });
  useShownCoins(coinType);
  const { fetch: loadEarningList } = useLoadEarningInfoListUseCase();
  // Both requests run once per visit, and nothing here waits for them: the page is drawn without
  // their results.
  useMountEffect(() => {
    void getMarketDataService().getMarketData([coinType]);
    void loadEarningList(coinType);
  });
  return wallet?.addresses.length ? <AddressPages wallet={wallet} /> : <NothingLeft />;
}

/** The user may hide the last address, or delete the coin or its network, on pages that are opened from here. */
function NothingLeft() {
  const goBack = useGoBack();
  // The last address may vanish while another page is open on top of this one. Going back has to
  // wait until this page has the focus again.
  useScreenFocusEffect(isFocused => {
    if (isFocused) goBack();
  });
  return <BackgroundSafeAreaView />;
}

interface AssetsText {
  isVisible: boolean;
  assetsText: string;
}

function AddressPages({ wallet }: { wallet: WalletEntity }) {
  const { addressIndex } = useRouteParams('TOKEN_PAGE');
  const { coinType, coinName, symbol, addresses, assetTags } = wallet;
  const goBack = useGoBack();
  // `findIndex` gives -1 if the route's address isn't among the visible ones, and the first tab is
  // opened instead. The route is only read for the first render, so later changes of the list
  // don't move the user.
  const [chosen, setChosen] = useState(() =>
    Math.max(
      0,
      addresses.findIndex(({ index }) => index === addressIndex),
    ),
  );
  // The list can shrink while the page is open. If the third of three addresses was chosen and one
  // is hidden, 2 becomes 1 and the last remaining tab is shown.
  const tabIndex = Math.min(chosen, addresses.length - 1);
  // Keyed by tab position, as `tabIndex` is, so the header can look up the current tab's report
  // directly.
  const [reports, setReports] = useState<Readonly<Record<number, AssetsText>>>({});
  const shown = useShownTabs(tabIndex);
  const address = addresses[tabIndex];
  // Must stay below the hooks, which have to run in every render. It also narrows the type for the
  // code that follows.
  if (!address) return null;
  // Used for the tabs and also by the lists inside them, so a change of address is announced to
  // screen readers either way, with the new address's name and balance.
  const choose = (index: number) => {
    setChosen(index);
    const next = addresses[index];
    if (!next) return;
    const name = CoinUtils.getAddressName(coinType, next.label);
    announce(toListText([name, `${toRowAmount(next.balance)} ${symbol}`]));
  };
  const report = reports[tabIndex];
  return (
    <TokenPageProvider wallet={wallet} addressEntity={address}>
      <BackgroundSafeAreaView>
        <TokenPageHeader
          coinType={coinType}
          coinName={removeParentheses(coinName)}
          assetsText={report && !report.isVisible ? report.assetsText : undefined}
          assetTags={assetTags}
          onPressGoBack={goBack}
        />
        <View style={styles.pages}>
          <PagedTabs index={tabIndex} onIndexChange={choose}>
            {addresses.map((entity, position) =>
              shown.has(position) ? (
                <TokenHistoryListContainer
                  key={entity.address}
                  walletId={wallet.walletId}
                  coinType={coinType}
                  addressEntity={entity}
                  symbol={symbol}
                  tabIndex={position}
                  addressCount={addresses.length}
                  onIndexChange={choose}
                  onAssetsTextVisibleChange={(isVisible, assetsText) =>
                    setReports(all => ({ ...all, [position]: { isVisible, assetsText } }))
                  }
                />
              ) : (
                <View key={entity.address} />
              ),
            )}
          </PagedTabs>
        </View>
        <TokenPageBottomBarContainer />
      </BackgroundSafeAreaView>
    </TokenPageProvider>
  );
}

/** A tab is mounted when it is first shown, and then kept. */
function useShownTabs(tabIndex: number): ReadonlySet<number> {
  const [shown, setShown] = useState<ReadonlySet<number>>(() => new Set([tabIndex]));
  // Adds the current tab in the same render in which it is chosen, so no empty page is drawn
  // first. From {0}, choosing 2 gives {0, 2}.
  const withThis = useMemo(
    () => (shown.has(tabIndex) ? shown : new Set([...shown, tabIndex])),
    [shown, tabIndex],
  );
  // Setting state while rendering makes React render again at once. It ends there, because the
  // stored set then contains the tab and is returned unchanged.
  if (withThis !== shown) setShown(withThis);
  return withThis;
}

const styles = StyleSheet.create({ pages: { flex: 1 } });

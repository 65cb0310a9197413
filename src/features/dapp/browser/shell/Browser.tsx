/*
 * Joins the address bar, the page, the toolbar and the menu of one tab around the tab's stored
 * record. Each state that the page reports goes to the tab's history and to the address bar. A
 * finished load also schedules a screenshot and is tracked. Commands go the other way, through a
 * controller that the page hands over. The network and the account come from the store and are
 * chosen in the sheets of `useDappAccount`.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';
import type { CoinType } from '@/coins/coinType.table';
import { useGoBack, useRootNavigation, useRouteParams } from '@/features/navigation/hooks';
import { ServiceType } from '@/features/sign/txTrackingData';
import { useShareLink } from '@/features/webPage/useShareLink';
import { useWebControllerRef, useWebRefresh } from '@/features/webPage/webController';
import { useViewCapture } from '@/platform/viewCapture';
import { firstState, type WebState } from '@/platform/webView/webView';
import { getEventNetworkByCoinType } from '@/services/coins/coinLookup';
import {
  useBrowser,
  useDispatchChangeBrowser,
  useDispatchChangeBrowserNetwork,
  useDispatchScreenShotCaptured,
} from '@/state/browser';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { useUnmountEffect } from '@/utils/hooks/lifecycle';
import { UrlUtils } from '@/utils/urlUtils';
import { useTabNetwork } from '../account/browserNetworks';
import { applyReferralLink, getFavicon, parseUrl } from '../browserUrl';
import { getScreenshotRepository } from '../tabs/screenshotRepository';
import {
  useTrackBrowserDappConnectedEvent,
  useTrackBrowserScreenViewedEventEffect,
} from '../tracking/browserEvents';
import { DappPage } from '../view/DappPage';
import { useDappAccount } from '../view/useDappAccount';
import { BrowserHeaderView } from './BrowserHeaderView';
import { BrowserToolbarContainer } from './BrowserToolbarContainer';
import { TooltipModal } from './TooltipModal';
import { useTabHistory } from './useTabHistory';

/** A screenshot taken at once would be blank. */
const PICTURE_AFTER_MS = 1000;

/** A browser tab. Its history, network and account are stored. */
export function Browser() {
  const { id, url: firstUrl } = useRouteParams('BROWSER');
  const navigation = useRootNavigation();
  const tab = useBrowser(id);
  const network = useTabNetwork(tab);
  // The defaults cover an `id` without a stored tab: first account, no connections, no history.
  // The first shown address is then the one from the route.
  const { addressIndex = 0, connections = [], state: entries = [], index = 0 } = tab ?? {};
  const [isMenuOpen, setIsMenuOpen] = useState(false);
  // The address of the visible page, even while the next one is loading.
  const [{ url, isLoading }, setPage] = useState(() => firstState(entries[index] ?? firstUrl));
  // Empty until the page hands over its controller below, so loads asked for before that are
  // dropped by `?.`.
  const controller = useWebControllerRef();
  const follow = useTabHistory(tab, address => controller.current?.load(address));
  const changeTab = useDispatchChangeBrowser();
  const changeNetwork = useDispatchChangeBrowserNetwork();
  const selection = useDappAccount({
    network,
    // Stores the network in the tab, from where it returns as `network` on the next render.
    setNetwork: chosen => changeNetwork({ id, network: chosen }),
    addressIndex,
  });
  const takePicture = useTabPicture(id);
  const trackViewed = useTrackBrowserScreenViewedEventEffect();
  const trackConnected = useTrackBrowserDappConnectedEvent();
  const share = useShareLink(url);
  const refresh = useWebRefresh(controller);

  // `isLoading` is the value of the last render, so `setPage` doesn't change it here. The check
  // therefore passes when loading turns into finished: after a loading state, a finished one
  // counts, and another finished one rendered later doesn't. Failed loads get no screenshot and
  // aren't tracked.
  const onWebStateChange = (state: WebState) => {
    follow(state);
    setPage(state);
    if (!isLoading || state.isLoading || state.isFailed) return;
    takePicture.soon();
    trackViewed({ url: state.url, dapp_name: UrlUtils.getWebsiteName(state.url) });
  };
  // Reports the page that asked for an account, by the address given with the request rather than
  // by the visible `url`.
  const onRequestedAccount = (coinType: CoinType, dappUrl: string, userAddress: string) =>
    trackConnected({
      dapp_name: UrlUtils.getWebsiteName(dappUrl),
      url: dappUrl,
      network: getEventNetworkByCoinType(coinType),
      user_address: userAddress,
    });

  // `collapsable={false}` keeps Android from removing the wrapper around the page, which would
  // leave the screenshot without a native view. The page gets the address from the route, while
  // the header and the icon follow the visible one.
  return (
    <BackgroundSafeAreaView>
      <BrowserHeaderView
        url={url}
        isLoading={isLoading}
        onSubmit={text => controller.current?.load(applyReferralLink(parseUrl(text)).href)}
        onRefresh={refresh}
        onMore={() => setIsMenuOpen(true)}
        onClose={useGoBack()}
      />
      <View ref={takePicture.ref} collapsable={false} style={{ flex: 1 }}>
        <DappPage
          url={firstUrl}
          network={network}
          networks={selection.networks}
          account={selection.account}
          chooseNetwork={selection.chooseNetwork}
          connections={connections}
          setConnections={next => changeTab({ id, connections: next })}
          iconSource={getFavicon(url)}
          trackingData={{ serviceType: ServiceType.Web3View }}
          onRequestedAccount={onRequestedAccount}
          onWebStateChange={onWebStateChange}
          webControllerRef={made => {
            // Fills the ref that the address bar, the refresh and the history use.
            controller.current = made;
          }}
        />
      </View>
      <BrowserToolbarContainer
        browser={tab}
        network={network}
        selectedAddress={selection.account}
        onShowNetworkModal={selection.showNetworks}
      />
      {selection.sheets}
      <TooltipModal
        isTooltipVisible={isMenuOpen}
        onTooltipBackdropPress={() => setIsMenuOpen(false)}
        onPressShare={() => {
          setIsMenuOpen(false);
          void share();
        }}
        onPressBrowser={() => {
          setIsMenuOpen(false);
          navigation.popTo('BROWSER_HOME');
        }}
      />
    </BackgroundSafeAreaView>
  );
}

/** Takes the tab's screenshot for the list of tabs. */
function useTabPicture(id: string) {
  // The timer is in a ref because the returned object is new on each render, and a later `soon`
  // must still find the earlier timer.
  const { ref, view } = useViewCapture();
  const noteCaptured = useDispatchScreenShotCaptured();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Without this, the timer could fire for a view that is gone.
  useUnmountEffect(() => clearTimeout(timer.current));
  // Without a path there is nothing to note, so the store keeps what it had for this tab.
  const take = async () => {
    const path = await getScreenshotRepository().safeCaptureAndSave(view, id);
    if (path) noteCaptured({ id, path });
  };
  return {
    ref,
    // Restarts the wait. If two loads finish 400 ms apart, one picture is taken, 1400 ms after the
    // first.
    soon() {
      clearTimeout(timer.current);
      timer.current = setTimeout(() => void take(), PICTURE_AFTER_MS);
    },
  };
}

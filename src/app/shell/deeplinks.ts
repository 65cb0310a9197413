import { useCallback, useRef } from 'react';
import { RootNavigation } from '@/features/navigation/rootNavigation';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { useDeepLink } from '@/platform/links/useDeepLink';
import { commonActions } from '@/state/common';
import { selectCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { DeeplinkUtils } from '@/utils/deeplinkUtils';
import { maskUrl } from '@/utils/maskUrl';

const SCHEME = 'quendalion://';

function openConnection(url: string): void {
  const { dispatch, getState } = getStore();
  if (selectCurrentCardId(getState())) {
    RootNavigation.navigateToWalletConnectFromDeeplink(url);
    return;
  }
  const title = 'WC2_0_title_notConnected';
  dispatch(commonActions.showModal({ logo: '', title, subtitle: 'WC2_0_error_noWallet' }));
}

/** Opens a WalletConnect connection from a link, but each link only once, because it contains the connection's key. */
export function useWalletConnectDeeplinkEffect(): void {
  const handled = useRef(new Set<string>());
  const handle = useCallback((url: string) => {
    console.log('useWalletConnectDeeplinkEffect useDeepLink >> url=', maskUrl(url));
    if (!url.startsWith(SCHEME) || !DeeplinkUtils.isWalletConnectSessionProposalUri(url)) return;
    RootNavigation.whenReady(() => {
      if (handled.current.has(url)) return;
      try {
        openConnection(url);
        handled.current.add(url);
      } catch (error) {
        console.error('useWalletConnectDeeplinkEffect handleWalletConnectDeeplink >> error=', error);
        SentryWrapper.reportError(error, {
          domain: SentryDomain.WalletConnect,
          caller: 'handleWalletConnectDeeplink',
          extras: { deepLinkUrl: maskUrl(url) },
        });
      }
    });
  }, []);
  useDeepLink(handle);
}

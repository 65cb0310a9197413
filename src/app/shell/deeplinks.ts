import { useCallback, useRef } from 'react';
import { RootNavigation } from '@/features/navigation/rootNavigation';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { useDeepLink } from '@/platform/links/useDeepLink';
import { DeeplinkUtils } from '@/utils/deeplinkUtils';
import { maskUrl } from '@/utils/maskUrl';

const SCHEME = 'quendalion://';

/** Opens a connection that a web application proposes by a link, each link once. The link holds the key of it. */
export function useWalletConnectDeeplinkEffect(): void {
  const handled = useRef(new Set<string>());
  const handle = useCallback((url: string) => {
    console.log('useWalletConnectDeeplinkEffect useDeepLink >> url=', maskUrl(url));
    if (!url.startsWith(SCHEME) || handled.current.has(url)) return;
    handled.current.add(url);
    try {
      console.log('useWalletConnectDeeplinkEffect handleWalletConnectDeeplink >> url=', maskUrl(url));
      if (DeeplinkUtils.isWalletConnectSessionProposalUri(url)) {
        RootNavigation.navigateToWalletConnectFromDeeplink(url);
      }
    } catch (error) {
      console.error('useWalletConnectDeeplinkEffect handleWalletConnectDeeplink >> error=', error);
      SentryWrapper.reportError(error, {
        domain: SentryDomain.WalletConnect,
        caller: 'handleWalletConnectDeeplink',
        extras: { deepLinkUrl: maskUrl(url) },
      });
    }
  }, []);
  useDeepLink(handle);
}

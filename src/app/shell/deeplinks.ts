import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { useCallback } from 'react';
import * as v from 'valibot';
import { RootNavigation } from '@/features/navigation/rootNavigation';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { StoredList } from '@/platform/keyValueStore/storedList';
import { useDeepLink } from '@/platform/links/useDeepLink';
import { commonActions } from '@/state/common';
import { selectCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { DeeplinkUtils } from '@/utils/deeplinkUtils';
import { maskUrl } from '@/utils/maskUrl';

const SCHEME = 'quendalion://';

/**
 * Stored, because Android starts the app again with the link that once began it. As hashes, because a link contains the
 * connection's key.
 */
const handledLinks = new StoredList<string>('walletConnect.handledLinks', 'handledLinks', v.string());
const LINKS_KEPT = 20;

const hashOf = (url: string) => bytesToHex(sha256(utf8ToBytes(url)));

/** False without a wallet: the link then works once there is one. */
function openConnection(url: string): boolean {
  const { dispatch, getState } = getStore();
  if (selectCurrentCardId(getState())) {
    RootNavigation.navigateToWalletConnectFromDeeplink(url);
    return true;
  }
  const title = 'WC2_0_title_notConnected';
  dispatch(commonActions.showModal({ logo: '', title, subtitle: 'WC2_0_error_noWallet' }));
  return false;
}

/** Opens a WalletConnect connection from a link, but each link only once, because it contains the connection's key. */
export function useWalletConnectDeeplinkEffect(): void {
  const handle = useCallback((url: string) => {
    console.log('useWalletConnectDeeplinkEffect useDeepLink >> url=', maskUrl(url));
    if (!url.startsWith(SCHEME) || !DeeplinkUtils.isWalletConnectSessionProposalUri(url)) return;
    RootNavigation.whenReady(() => {
      if (handledLinks.read().includes(hashOf(url))) return;
      try {
        if (openConnection(url))
          handledLinks.write([hashOf(url), ...handledLinks.read()].slice(0, LINKS_KEPT));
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

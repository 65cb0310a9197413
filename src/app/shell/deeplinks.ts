import { useCallback } from 'react';
import { usedLinks } from '@/features/dapp/walletConnect/pairing/usedLinks';
import { RootNavigation } from '@/features/navigation/rootNavigation';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { useDeepLink } from '@/platform/links/useDeepLink';
import { commonActions } from '@/state/common';
import { selectCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { ConnectState, getWalletConnectState } from '@/state/walletConnect';
import type { TextKey } from '@/ui/i18n/translations';
import { DeeplinkUtils } from '@/utils/deeplinkUtils';
import { useMountEffect } from '@/utils/hooks/lifecycle';
import { maskUrl } from '@/utils/maskUrl';

const SCHEME = 'quendalion://';

const tellNotConnected = (subtitle: TextKey): unknown =>
  getStore().dispatch(commonActions.showModal({ logo: '', title: 'WC2_0_title_notConnected', subtitle }));

/** Without a wallet, the link isn't used up: it then works once there is one. */
function openConnection(url: string): void {
  if (!selectCurrentCardId(getStore().getState())) {
    tellNotConnected('WC2_0_error_noWallet');
    return;
  }
  RootNavigation.navigateToWalletConnectFromDeeplink(url);
  usedLinks.add(url);
}

const hasConnection = (): boolean => {
  const { connectState } = getWalletConnectState(getStore().getState());
  return connectState !== ConnectState.IDLE && connectState !== ConnectState.DISCONNECTED;
};

/**
 * A site opens the wallet for a request, but its session has ended. Any page can open such a link, so nothing is said of
 * sessions that this phone never had.
 */
async function tellSessionEnded(url: string, topic: string): Promise<void> {
  const { KitStorage } = await import('@/services/walletConnect/kitStorage');
  if (!(await KitStorage.hadSession(topic)) || hasConnection()) return;
  tellNotConnected('WC2_0_error_ended');
  usedLinks.add(url);
}

async function open(url: string): Promise<void> {
  if (usedLinks.has(url)) return;
  const topic = DeeplinkUtils.getWalletConnectSessionTopic(url);
  try {
    if (DeeplinkUtils.isWalletConnectSessionProposalUri(url)) openConnection(url);
    else if (topic) await tellSessionEnded(url, topic);
  } catch (error) {
    console.error('useWalletConnectDeeplinkEffect handleWalletConnectDeeplink >> error=', error);
    SentryWrapper.reportError(error, {
      domain: SentryDomain.WalletConnect,
      caller: 'handleWalletConnectDeeplink',
      extras: { deepLinkUrl: maskUrl(url) },
    });
  }
}

/** Opens a WalletConnect connection from a link, but each link only once, because it contains the connection's key. */
export function useWalletConnectDeeplinkEffect(): void {
  useMountEffect(usedLinks.noteStart);
  const handle = useCallback((url: string) => {
    console.log('useWalletConnectDeeplinkEffect useDeepLink >> url=', maskUrl(url));
    if (url.startsWith(SCHEME)) RootNavigation.whenReady(() => void open(url));
  }, []);
  useDeepLink(handle);
}

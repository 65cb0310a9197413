/*
 * Returns the user to the dApp after a delay, by the native redirect link in the session's
 * metadata. It does so only for connections that began with a deep link.
 */
import { useCallback } from 'react';
import { openAppLink } from '@/platform/links';
import { BACK_BROWSER_AFTER_CONNECTED_TIME } from '@/services/walletConnect/walletKit';
import { getWalletKitClient } from '@/services/walletConnect/walletKitClient';
import { ConnectOriginated, useWalletConnectConnectOriginated } from '@/state/walletConnect';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useShowToast } from '@/ui/toast/useShowToast';

/** Returns to the browser after a request, if a link there has started the connection. */
export function useBackToBrowserIfDeepLink(): () => void {
  const { t } = useTranslation();
  const showToast = useShowToast();
  const originated = useWalletConnectConnectOriginated();
  return useCallback(() => {
    if (originated !== ConnectOriginated.DEEP_LINK) return;
    setTimeout(async () => {
      // Read when the delay is over, so a session that has ended by then may give no link.
      const url = getWalletKitClient().getApprovedSession()?.peer.metadata.redirect?.native;
      const isOpened = !!url && (await openAppLink(url).catch(() => false));
      if (url && !isOpened) console.warn(`Failed to open URL: ${url}`);
      // Without a link, or if it can't be opened, the user is asked to go back by hand.
      if (!isOpened) showToast(t('WC2_0_des_backToDapp'));
    }, BACK_BROWSER_AFTER_CONNECTED_TIME);
  }, [originated, showToast, t]);
}

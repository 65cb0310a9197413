import { useWalletAnnouncements } from './useWalletAnnouncements';
import { WalletBannerListView } from './WalletBannerListView';

/** Announcements on the wallet home. Empty if there are none. */
export function WalletAnnouncementsContainer() {
  const { uiBanner, onPressBanner, onPressClose } = useWalletAnnouncements();
  if (!uiBanner.length) return null;
  return (
    <WalletBannerListView uiBanner={uiBanner} onPressBanner={onPressBanner} onPressClose={onPressClose} />
  );
}

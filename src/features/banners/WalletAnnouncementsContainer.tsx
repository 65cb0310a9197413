import { useWalletAnnouncements } from './useWalletAnnouncements';
import { WalletBannerListView } from './WalletBannerListView';

/** The maker's announcements on the wallet home; nothing while there are none. */
export function WalletAnnouncementsContainer() {
  const { uiBanner, onPressBanner, onPressClose } = useWalletAnnouncements();
  if (!uiBanner.length) return null;
  return (
    <WalletBannerListView uiBanner={uiBanner} onPressBanner={onPressBanner} onPressClose={onPressClose} />
  );
}

import { lateScreen } from '@/features/navigation/screens';
import { walletTabs } from './walletTabs';

export const WalletHome = lateScreen(async () => {
  const { WalletMain } = await import('@/features/wallet/WalletMain');
  return () => <WalletMain addedTabs={walletTabs} />;
});

/** The home and the bar below it. Who has no wallet begins without them. */
export const HomeTabs = lateScreen(async () => (await import('./HomeTabs')).HomeTabs);

/** Brings the code of the wallet home. Once it is here, the home is drawn at once, without an empty page before it. */
export const loadWalletHome = () => Promise.all([HomeTabs.load(), WalletHome.load()]);

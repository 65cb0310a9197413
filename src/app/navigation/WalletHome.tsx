import { lateScreen } from '@/features/navigation/screens';
import { walletTabs } from './walletTabs';

export const WalletHome = lateScreen(async () => {
  const { WalletMain } = await import('@/features/wallet/WalletMain');
  return () => <WalletMain addedTabs={walletTabs} />;
});

/** The tab navigator. Loaded separately, because users without a wallet start without it. */
export const HomeTabs = lateScreen(async () => (await import('./HomeTabs')).HomeTabs);

/** Preloads the wallet home, so that its first render shows it without a blank page. */
export const loadWalletHome = () => Promise.all([HomeTabs.load(), WalletHome.load()]);

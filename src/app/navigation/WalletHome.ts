import { lateScreen } from '@/features/navigation/screens';

export const WalletHome = lateScreen(async () => (await import('@/features/wallet/WalletMain')).WalletMain);

/** Brings the code of the wallet home. Once it is here, the home is drawn at once, without an empty page before it. */
export const loadWalletHome = WalletHome.load;

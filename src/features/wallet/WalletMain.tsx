/*
 * Sets up the wallet page: status bar, shared screen context and main view. The view sits inside
 * the provider so that it can use the context. The bottom edge is left out of the safe area
 * padding.
 */
import { useShowAppReviewEffect } from '@/features/appReview/useAppReview';
import { BaseStatusBar } from '@/ui/header/BaseStatusBar';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { WalletMainViewContainer } from './screen/WalletMainViewContainer';
import { WalletScreenProvider } from './screen/WalletScreenProvider';
import type { AddedTab } from './tabs/walletTab';

export function WalletMain({ addedTabs }: { addedTabs: readonly AddedTab[] }) {
  useShowAppReviewEffect();
  return (
    <BackgroundSafeAreaView edges={['top', 'left', 'right']}>
      <BaseStatusBar />
      <WalletScreenProvider addedTabs={addedTabs}>
        <WalletMainViewContainer />
      </WalletScreenProvider>
    </BackgroundSafeAreaView>
  );
}

import { useShowAppReviewEffect } from '@/features/appReview/useAppReview';
import { BaseStatusBar } from '@/ui/header/BaseStatusBar';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { WalletMainViewContainer } from './screen/WalletMainViewContainer';
import { WalletScreenProvider } from './screen/WalletScreenProvider';

/** The wallet home. */
export function WalletMain() {
  useShowAppReviewEffect();
  return (
    <BackgroundSafeAreaView edges={['top', 'left', 'right']}>
      <BaseStatusBar />
      <WalletScreenProvider>
        <WalletMainViewContainer />
      </WalletScreenProvider>
    </BackgroundSafeAreaView>
  );
}

import { OverlayHost } from '@/ui/overlay/OverlayHost';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { AnimatedNightViewContainer } from './AnimatedNightViewContainer';
import { AuthenticationViewContainer } from './AuthenticationViewContainer';

/** The lock has an overlay host of its own, since it covers the application's. */
export function ScreenLock() {
  return (
    <OverlayHost>
      <BackgroundSafeAreaView>
        <AnimatedNightViewContainer />
        <AuthenticationViewContainer />
      </BackgroundSafeAreaView>
    </OverlayHost>
  );
}

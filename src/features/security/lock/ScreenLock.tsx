import { OverlayHost } from '@/ui/overlay/OverlayHost';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { AnimatedNightViewContainer } from './AnimatedNightViewContainer';
import { AuthenticationViewContainer } from './AuthenticationViewContainer';

/** The lock needs its own overlay host, because it covers that of the app. */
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

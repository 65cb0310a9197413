import { OverlayHost } from '@/ui/overlay/OverlayHost';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { AnimatedNightViewContainer } from './AnimatedNightViewContainer';
import { AuthenticationViewContainer } from './AuthenticationViewContainer';

/** It has a host for overlays of its own: the other one is covered. */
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

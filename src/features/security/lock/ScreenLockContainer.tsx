import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsScreenLocked } from '@/state/setting';
import { useBackHandler } from '@/ui/hooks/useBackHandler';
import { CoverableView } from '@/ui/overlay/CoverableView';
import { OverlayHost } from '@/ui/overlay/OverlayHost';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { hardWalletTheme } from '@/ui/theme/theme';
import { ThemeContext } from '@/ui/theme/useTheme';
import { AnimatedNightViewContainer } from './AnimatedNightViewContainer';
import { AuthenticationViewContainer } from './AuthenticationViewContainer';

/**
 * Covers all that it wraps while the application is locked: screens, sheets and alerts, also those that come
 * meanwhile. Neither touches nor keys nor screen readers reach them.
 */
export function ScreenLockContainer({ children }: { children: ReactNode }) {
  const isLocked = useIsScreenLocked();
  return (
    <View style={styles.fill}>
      <CoverableView covered={isLocked} style={styles.fill}>
        {children}
      </CoverableView>
      {isLocked && <ScreenLock />}
    </View>
  );
}

/** Always dark, whatever wallet is behind it. It has a host for overlays of its own: the other one is covered. */
function ScreenLock() {
  useBackHandler(() => true);
  return (
    <ThemeContext value={hardWalletTheme}>
      <View style={StyleSheet.absoluteFill} role="dialog" aria-modal>
        <OverlayHost>
          <BackgroundSafeAreaView>
            <AnimatedNightViewContainer />
            <AuthenticationViewContainer />
          </BackgroundSafeAreaView>
        </OverlayHost>
      </View>
    </ThemeContext>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });

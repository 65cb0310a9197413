import { type ReactNode, useLayoutEffect } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useIsScreenLockEnabled, useIsScreenLocked } from '@/state/setting';
import { useIsInactive } from '@/ui/hooks/appState';
import { latePart } from '@/ui/late/latePart';
import { CoverableView } from '@/ui/overlay/CoverableView';
import { CoveredContext } from '@/ui/overlay/coveredContext';
import { subscribeToDismissKey } from '@/ui/overlay/dismissKey';
import { hardWalletTheme } from '@/ui/theme/theme';
import { ThemeContext } from '@/ui/theme/useTheme';

const ScreenLock = latePart(async () => (await import('./ScreenLock')).ScreenLock);

/**
 * Covers all that it wraps while the application is locked: screens, sheets and alerts, also those that come
 * meanwhile. Neither touches nor keys nor screen readers reach them.
 */
export function ScreenLockContainer({ children }: { children: ReactNode }) {
  const isLocked = useIsScreenLocked();
  // What was on it would show in the phone's list of applications, and once more before the lock is drawn.
  const isAway = useIsInactive();
  const hasLock = useIsScreenLockEnabled();
  return (
    <View style={styles.fill}>
      <CoverableView covered={isLocked} style={styles.fill}>
        <CoveredContext value={isLocked}>{children}</CoveredContext>
      </CoverableView>
      {isAway && hasLock && <View style={styles.cover} />}
      {isLocked && <LockedScreen />}
    </View>
  );
}

/** Always dark, whatever wallet is behind it. It hides that wallet at once, also while its own content loads. */
function LockedScreen() {
  useLayoutEffect(() => {
    // Otherwise a focused field below the lock would still receive what is typed.
    Keyboard.dismiss();
    return subscribeToDismissKey(() => {});
  }, []);
  return (
    <ThemeContext value={hardWalletTheme}>
      <View style={styles.cover} role="dialog" aria-modal>
        <ScreenLock />
      </View>
    </ThemeContext>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  cover: { ...StyleSheet.absoluteFill, backgroundColor: hardWalletTheme.colors.background },
});

import { lazy, type ReactNode, Suspense } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsScreenLocked } from '@/state/setting';
import { useBackHandler } from '@/ui/hooks/useBackHandler';
import { CoverableView } from '@/ui/overlay/CoverableView';
import { hardWalletTheme } from '@/ui/theme/theme';
import { ThemeContext } from '@/ui/theme/useTheme';

const ScreenLock = lazy(async () => ({ default: (await import('./ScreenLock')).ScreenLock }));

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
      {isLocked && <LockedScreen />}
    </View>
  );
}

/** Always dark, whatever wallet is behind it. It hides that wallet at once, also while its own content loads. */
function LockedScreen() {
  useBackHandler(() => true);
  return (
    <ThemeContext value={hardWalletTheme}>
      <View style={styles.cover} role="dialog" aria-modal>
        <Suspense>
          <ScreenLock />
        </Suspense>
      </View>
    </ThemeContext>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  cover: { ...StyleSheet.absoluteFill, backgroundColor: hardWalletTheme.colors.background },
});

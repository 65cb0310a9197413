import { type ReactNode, useEffect, useLayoutEffect, useRef } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useIsScreenLockEnabled, useIsScreenLocked } from '@/state/setting';
import { noteNews } from '@/ui/gestures/secondPress';
import { BaseStatusBar } from '@/ui/header/BaseStatusBar';
import { useIsInactive } from '@/ui/hooks/appState';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { latePart } from '@/ui/late/latePart';
import { CoverableView } from '@/ui/overlay/CoverableView';
import { CoveredContext } from '@/ui/overlay/coveredContext';
import { subscribeToDismissKey } from '@/ui/overlay/dismissKey';
import { enterFocus } from '@/ui/overlay/focus';
import { noOutline } from '@/ui/theme/noOutline';
import { hardWalletTheme } from '@/ui/theme/theme';
import { ThemeContext } from '@/ui/theme/useTheme';

const ScreenLock = latePart(async () => (await import('./ScreenLock')).ScreenLock);

/**
 * Covers its children while the app is locked: screens, sheets and alerts, including those that open
 * meanwhile. They get no touches, no keys and no focus of screen readers.
 */
export function ScreenLockContainer({ children }: { children: ReactNode }) {
  const isLocked = useIsScreenLocked();
  // Hides the content in the phone's list of recent apps, and until the lock is rendered.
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

/** Always dark. It hides the wallet at once, even before its own content has loaded. */
function LockedScreen() {
  const { t } = useTranslation();
  const view = useRef<View>(null);
  const title = t('screenlock_title');
  const message = t('screenlock_desc');
  useEffect(() => enterFocus(view.current, title, message), [title, message]);
  useLayoutEffect(() => {
    // Otherwise a focused field below the lock would still receive what is typed.
    Keyboard.dismiss();
    const ignoreKeys = subscribeToDismissKey(() => {});
    return () => {
      ignoreKeys();
      noteNews();
    };
  }, []);
  return (
    <ThemeContext value={hardWalletTheme}>
      <View
        ref={view}
        style={[styles.cover, noOutline]}
        role="dialog"
        aria-modal
        aria-label={title}
        tabIndex={-1}
      >
        <BaseStatusBar />
        <ScreenLock />
      </View>
    </ThemeContext>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  cover: { ...StyleSheet.absoluteFill, backgroundColor: hardWalletTheme.colors.background },
});

import { lazy, type ReactNode, Suspense, useCallback, useEffect, useState } from 'react';
import { AccessibilityInfo, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { height, space } from '@/ui/theme/scale';
import { useTitleEnd } from './titlePlace';
import { ToastContext } from './useShowToast';

const ToastCard = lazy(async () => ({ default: (await import('./ToastCard')).ToastCard }));

const SHORTEST_MS = 2000;
/** People read about twenty letters a second. */
const LETTER_MS = 50;

interface Toast {
  message: string;
}

/** Shows the toasts of everything inside it, one at a time, above all else. */
export function ToastProviderWrapper({ children }: { children: ReactNode }) {
  const { top } = useSafeAreaInsets();
  const titleEnd = useTitleEnd();
  const [toast, setToast] = useState<Toast>();

  const showToast = useCallback((message: string) => {
    AccessibilityInfo.announceForAccessibility(message);
    setToast({ message });
  }, []);

  useEffect(() => {
    if (!toast) return;
    const timer = setTimeout(() => setToast(undefined), SHORTEST_MS + toast.message.length * LETTER_MS);
    return () => clearTimeout(timer);
  }, [toast]);

  return (
    <ToastContext value={showToast}>
      {children}
      <View
        // Below the header and the title, where nothing is pressed: buttons and choices stand at the foot.
        style={[styles.layer, { top: Math.max(top + height.header, titleEnd) + space.xs }]}
        pointerEvents="none"
        role="status"
      >
        {toast && (
          <Suspense>
            <ToastCard message={toast.message} />
          </Suspense>
        )}
      </View>
    </ToastContext>
  );
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', left: 24, right: 24, alignItems: 'center', zIndex: 400, elevation: 400 },
});

/*
 * Hands a `showToast` function to everything below it and draws the current message in a layer
 * over the children. One state holds the toast, so a new message replaces the current one instead
 * of waiting in a queue. An effect removes it after a time that grows with its length.
 */
import { type ReactNode, useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { announce } from '@/platform/screenReader';
import { latePart } from '@/ui/late/latePart';
import { height, space } from '@/ui/theme/scale';
import { useTitleEnd } from './titlePlace';
import { ToastContext } from './useShowToast';

const ToastCard = latePart(async () => (await import('./ToastCard')).ToastCard, { isEarly: true });

const SHORTEST_MS = 2000;
/** Users read about twenty letters per second. */
const LETTER_MS = 50;

/**
 * An object rather than a bare text, so that showing the same message again changes the state and
 * restarts the timer. React would ignore an equal string.
 */
interface Toast {
  message: string;
}

/** Shows toasts one at a time, above everything else. */
export function ToastProviderWrapper({ children }: { children: ReactNode }) {
  const [toast, setToast] = useState<Toast>();

  // Keeps its identity between renders, so components that use the context don't render again
  // whenever a toast comes or goes.
  const showToast = useCallback((message: string) => {
    announce(message);
    setToast({ message });
  }, []);

  useEffect(() => {
    if (!toast) return;
    // A message of 20 letters stays for 2000 + 20 × 50 = 3000 ms.
    const timer = setTimeout(() => setToast(undefined), SHORTEST_MS + toast.message.length * LETTER_MS);
    // Without this, the timer of a replaced toast would remove its successor too early.
    return () => clearTimeout(timer);
  }, [toast]);

  return (
    <ToastContext value={showToast}>
      {children}
      <View style={styles.layer} pointerEvents="none" role="status">
        {toast && (
          <BelowTitle>
            <ToastCard message={toast.message} />
          </BelowTitle>
        )}
      </View>
    </ToastContext>
  );
}

/** Below the header and title, so that it doesn't cover buttons. It stays there, whatever page comes meanwhile. */
function BelowTitle({ children }: { children: ReactNode }) {
  const { top } = useSafeAreaInsets();
  // `useState` keeps only the first value, so later changes of the title don't move a toast. A
  // message that replaces a visible one keeps the place too, because this component stays mounted.
  const [titleEnd] = useState(useTitleEnd());
  return <View style={{ marginTop: Math.max(top + height.header, titleEnd) + space.xs }}>{children}</View>;
}

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    top: 0,
    left: 24,
    right: 24,
    alignItems: 'center',
    zIndex: 400,
    elevation: 400,
  },
});

import { type ReactNode, useCallback, useEffect, useState } from 'react';
import { AccessibilityInfo, View } from 'react-native';
import Animated, { FadeInDown, FadeOut } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Text } from '@/ui/text/Text';
import { corner, height, motion, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { ToastContext } from './useShowToast';

const SHORTEST_MS = 2000;
/** People read about twenty letters a second. */
const LETTER_MS = 50;

interface Toast {
  message: string;
}

/** Shows the toasts of everything inside it, one at a time, above all else. */
export function ToastProviderWrapper({ children }: { children: ReactNode }) {
  const styles = useStyles();
  const { bottom } = useSafeAreaInsets();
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
        // Above the main button at the foot of a screen.
        style={[styles.layer, { bottom: bottom + height.button + space.xl }]}
        pointerEvents="none"
        role="status"
      >
        {toast && (
          <Animated.View
            entering={FadeInDown.duration(motion.appearMs)}
            exiting={FadeOut.duration(motion.leaveMs)}
            style={styles.toast}
          >
            <Text variant="bodyStrong" color="onTertiary" style={styles.text}>
              {toast.message}
            </Text>
          </Animated.View>
        )}
      </View>
    </ToastContext>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  layer: { position: 'absolute', left: 24, right: 24, alignItems: 'center', zIndex: 400, elevation: 400 },
  toast: {
    maxWidth: 400,
    paddingVertical: 12,
    paddingHorizontal: 20,
    borderRadius: corner.sheet,
    // The other theme's ground: it stands out from whatever it lies on.
    backgroundColor: colors.tertiary,
  },
  text: { textAlign: 'center' },
}));

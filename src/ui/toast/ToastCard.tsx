/*
 * Draws the message of a toast as a centred box that fades in and out. It has no state or timer of
 * its own: it stays for as long as `ToastProviderWrapper` renders it, and `exiting` plays once
 * that stops.
 */
import Animated, { FadeInUp, FadeOut } from 'react-native-reanimated';
import { Text } from '@/ui/text/Text';
import { corner, motion } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';

export function ToastCard({ message }: { message: string }) {
  const styles = useStyles();
  return (
    <Animated.View
      entering={FadeInUp.duration(motion.appearMs)}
      exiting={FadeOut.duration(motion.leaveMs)}
      style={styles.toast}
    >
      <Text variant="bodyStrong" color="onTertiary" style={styles.text}>
        {message}
      </Text>
    </Animated.View>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  toast: {
    maxWidth: 400,
    paddingVertical: 12,
    paddingHorizontal: 20,
    borderRadius: corner.sheet,
    // The background of the other theme, to stand out.
    backgroundColor: colors.tertiary,
  },
  text: { textAlign: 'center' },
}));

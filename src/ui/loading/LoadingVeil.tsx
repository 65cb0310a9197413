/*
 * Draws a dark layer that fades in over its parent's space, with a centred card that holds a
 * spinner, a title if it isn't empty, and a cancel button if there is a handler. It has no state
 * or timer of its own: LoadingView decides when to mount it and when to pass `onCancel`, so the
 * button can join a card that is already visible.
 */
import { ActivityIndicator, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { TextButton } from '@/ui/button/TextButton';
import { Text } from '@/ui/text/Text';
import { corner, motion } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';

/** The visible part of a loading overlay, shown if loading takes longer. */
export function LoadingVeil({ title, onCancel }: { title?: string; onCancel?: () => void }) {
  const styles = useStyles();
  return (
    <Animated.View entering={FadeIn.duration(motion.appearMs)} style={styles.veil}>
      <View style={styles.card}>
        <ActivityIndicator size="large" color={styles.spinner.color} />
        {!!title && <Text style={styles.title}>{title}</Text>}
        {onCancel && <TextButton textKey="cmm_cancel" onClicked={onCancel} />}
      </View>
    </Animated.View>
  );
}

/**
 * `spinner` isn't applied as a style. Its colour is read from here, because ActivityIndicator
 * takes the colour as a prop.
 */
const useStyles = makeStyles(({ colors }) => ({
  veil: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.65)' },
  card: {
    maxWidth: 280,
    alignItems: 'center',
    gap: 16,
    padding: 24,
    borderRadius: corner.card,
    backgroundColor: colors.surface,
  },
  title: { textAlign: 'center' },
  spinner: { color: colors.text1 },
}));

import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { CommonTestIds } from '@/ui/testIds.table';
import { Text } from '@/ui/text/Text';
import { corner, motion } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';

/** What is done sooner than this needs no sign of waiting. */
const GRACE_MS = 200;

interface Props {
  isLoading: boolean;
  title?: string;
}

/** Covers what it is drawn over while something runs: nothing below can be pressed, from the first moment. */
export function LoadingView({ isLoading, title }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const [isSlow, setIsSlow] = useState(false);
  useEffect(() => {
    if (!isLoading) return;
    const timer = setTimeout(() => setIsSlow(true), GRACE_MS);
    return () => {
      clearTimeout(timer);
      setIsSlow(false);
    };
  }, [isLoading]);

  if (!isLoading) return null;
  return (
    <View
      style={styles.cover}
      testID={CommonTestIds.cmm_loading_view}
      role="progressbar"
      aria-label={title ?? t('cmm_loading')}
      aria-live="polite"
    >
      {isSlow && (
        <Animated.View entering={FadeIn.duration(motion.appearMs)} style={styles.veil}>
          <View style={styles.card}>
            <ActivityIndicator size="large" color={styles.spinner.color} />
            {!!title && <Text style={styles.title}>{title}</Text>}
          </View>
        </Animated.View>
      )}
    </View>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  cover: { ...StyleSheet.absoluteFill, zIndex: 300, elevation: 300 },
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

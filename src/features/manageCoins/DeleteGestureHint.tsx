/*
 * Darkens the page except for a gap as high as one row, in which a finger and a growing delete
 * field act out the swipe. One shared value fades the whole hint in and out once, and another
 * moves finger and field together, over and over. A timer reports the end through onHidden, and a
 * press does so earlier. The hint doesn't remove itself: the parent has to stop rendering it.
 */
import { useEffect } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, {
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isLaidOutRightToLeft } from '@/platform/locale';
import { DEFAULT_HEADER_HEIGHT } from '@/ui/header/headerSizes';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { Text } from '@/ui/text/Text';
import { corner, edge, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { DELETE_WIDTH } from './SwipeItem';

/**
 * Counted from the start to the beginning of the fade-out, so the fade-in is included.
 */
const SHOWN_MS = 5000;
const FADE_MS = 250;

/** Shows on the first row how to delete a coin by swiping. Disappears by itself or when pressed. */
export function DeleteGestureHint({ onHidden }: { onHidden: () => void }) {
  const { t } = useTranslation();
  const styles = useStyles();
  // The upper dark part covers the inset and the header, so that the gap begins where the first
  // row does.
  const top = useSafeAreaInsets().top + DEFAULT_HEADER_HEIGHT;
  const opacity = useSharedValue(0);
  const swiped = useSharedValue(0);

  useEffect(() => {
    // Fading in takes 250 ms and the delay 4750, so the fade-out starts at 5000 and ends at 5250
    // ms, just when the timer below fires.
    opacity.value = withSequence(
      withTiming(1, { duration: FADE_MS }),
      withDelay(SHOWN_MS - FADE_MS, withTiming(0, { duration: FADE_MS })),
    );
    // One round takes 400 + 700 + 700 + 300 = 2100 ms. It ends at 0, where the next one starts, so
    // nothing jumps.
    const swipe = withSequence(
      withDelay(400, withTiming(1, { duration: 700 })),
      withDelay(700, withTiming(0, { duration: 300 })),
    );
    // -1 repeats without end, and false plays each round forwards instead of turning back.
    swiped.value = withRepeat(swipe, -1, false, undefined, ReduceMotion.System);
  }, [opacity, swiped]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: it is shown once
  useEffect(() => {
    // Calls the onHidden of the first render. If the hint is pressed and removed before, the
    // cleanup keeps onHidden from being called a second time.
    const timer = setTimeout(onHidden, SHOWN_MS + FADE_MS);
    return () => clearTimeout(timer);
  }, []);

  const fade = useAnimatedStyle(() => ({ opacity: opacity.value }), [opacity]);
  // The field is fixed to the end edge, so a growing width opens it from there. Its hidden
  // overflow clips the icon until there is room.
  const opening = useAnimatedStyle(() => ({ width: swiped.value * DELETE_WIDTH }), [swiped]);
  // Unlike `end` in the styles, translateX isn't mirrored for right-to-left layouts, so the sign
  // has to be chosen here. Finger and field cover the same distance.
  const way = isLaidOutRightToLeft() ? DELETE_WIDTH : -DELETE_WIDTH;
  const finger = useAnimatedStyle(() => ({ transform: [{ translateX: swiped.value * way }] }), [swiped, way]);
  return (
    <Animated.View style={[StyleSheet.absoluteFill, styles.mask, fade]}>
      <Pressable
        role="button"
        aria-label={t('manage_des_swipe')}
        testID="manage_hint"
        style={styles.fill}
        onPress={onHidden}
      >
        <View style={[styles.dark, { height: top }]} />
        <View style={styles.band}>
          <Animated.View style={[styles.delete, opening]}>
            <Icon name="trash-2" size={24} color="white" />
          </Animated.View>
          <Animated.View style={[styles.finger, finger]} />
        </View>
        <View style={[styles.dark, styles.fill]}>
          <Text variant="bodyStrong" color="white" style={styles.text}>
            {t('manage_des_swipe')}
          </Text>
        </View>
      </Pressable>
    </Animated.View>
  );
}

/**
 * The band has no background of its own, so the real row shows through it.
 */
const useStyles = makeStyles(({ colors }) => ({
  mask: { zIndex: 2 },
  fill: { flex: 1 },
  dark: { backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  band: { height: height.row, overflow: 'hidden' },
  delete: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    end: 0,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: colors.error,
  },
  finger: {
    position: 'absolute',
    end: edge.text,
    bottom: space.xs,
    width: 32,
    height: 32,
    borderRadius: corner.round,
    borderWidth: 2,
    borderColor: colors.white,
    backgroundColor: 'rgba(0, 0, 0, 0.35)',
  },
  text: {
    alignSelf: 'center',
    margin: edge.text,
    paddingHorizontal: space.m,
    paddingVertical: space.s,
    borderRadius: corner.button,
    overflow: 'hidden',
    textAlign: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.85)',
  },
}));

/*
 * Draws the back of a phone with a card over it, and moves the picture to show what to do. The NFC
 * state decides what is seen: while connecting, the card slides up and down; while transceiving,
 * it rests and its waves pulse; otherwise nothing is drawn. One shared value between 0 and 1
 * drives both movements, and each style ignores it in the state where it doesn't apply.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Circle, Rect } from 'react-native-svg';
import { useTheme } from '@/ui/theme/useTheme';
import { NfcState } from './nfcManager';
import { RoCardBody, RoCardWaves } from './RoCardPicture';

const PHONE = { width: 104, height: 200 };
/** It leaves the phone's camera in sight, which shows where up is. */
const CARD = { width: 124, top: 36 };
/** The distance that the card moves. */
const DISTANCE = 14;

interface Props {
  nfcState: NfcState;
  isVisible?: boolean;
}

/** Shows how to hold a card to the upper half of the phone's back. While the card is in use, it stays there. */
export function NfcAnimationView({ nfcState, isVisible = true }: Props) {
  const isWorking = nfcState === NfcState.Transceiving;
  if (!isVisible || (nfcState !== NfcState.Connecting && !isWorking)) return null;
  return (
    <View style={styles.picture} aria-hidden>
      <Phone />
      <Card isWorking={isWorking} />
    </View>
  );
}

/**
 * The outline is inset by 1, half its stroke of 2, so that the stroke isn't cut off at the edge.
 */
function Phone() {
  const { colors } = useTheme();
  return (
    <Svg width={PHONE.width} height={PHONE.height}>
      <Rect
        x={1}
        y={1}
        width={PHONE.width - 2}
        height={PHONE.height - 2}
        rx={18}
        fill={colors.surface3}
        stroke={colors.stroke}
        strokeWidth={2}
      />
      <Circle cx={24} cy={22} r={8} fill="none" stroke={colors.text3} strokeWidth={1.75} />
      <Circle cx={24} cy={22} r={3} fill={colors.text3} />
      <Circle cx={42} cy={22} r={2.5} fill={colors.text3} />
    </Svg>
  );
}

/** While the card is in use, only its waves move. */
function Card({ isWorking }: { isWorking: boolean }) {
  const { colors } = useTheme();
  const phase = useSharedValue(0);
  useEffect(() => {
    // Assigning a number ends the running animation, so a change of state starts from 0 and not
    // from the middle of the last cycle.
    phase.value = 0;
    // The -1 repeats it without end, and true runs every second pass backwards. From 0 to 1 and
    // back thus takes 2.8 seconds while connecting and 1.4 while working.
    phase.value = withRepeat(
      withTiming(1, {
        duration: isWorking ? 700 : 1400,
        easing: Easing.inOut(Easing.quad),
        reduceMotion: ReduceMotion.System,
      }),
      -1,
      true,
    );
  }, [isWorking, phase]);
  // At phase 0 the card is 14 below its final place, at 0.5 it is 7 below, and at 1 it has
  // arrived.
  const place = useAnimatedStyle(
    () => ({ transform: [{ translateY: isWorking ? 0 : (1 - phase.value) * DISTANCE }] }),
    [isWorking, phase],
  );
  // Starts at 0.35 so that the waves don't vanish; at phase 0.5 the opacity is 0.675.
  const glow = useAnimatedStyle(
    () => ({ opacity: isWorking ? 0.35 + 0.65 * phase.value : 1 }),
    [isWorking, phase],
  );
  return (
    <Animated.View style={[styles.card, place]}>
      <RoCardBody line={isWorking ? colors.primary : colors.text3} width={CARD.width} />
      <Animated.View style={[StyleSheet.absoluteFill, glow]}>
        <RoCardWaves line={isWorking ? colors.primary : colors.text3} width={CARD.width} />
      </Animated.View>
    </Animated.View>
  );
}

/**
 * The card is taken out of the layout, so it lies over the phone. It is 20 wider and centred, so
 * it sticks out by 10 on each side.
 */
const styles = StyleSheet.create({
  picture: { alignItems: 'center' },
  card: { position: 'absolute', top: CARD.top },
});

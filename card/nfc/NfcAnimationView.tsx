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

const PHONE = { width: 112, height: 200 };
/** How far the card comes from. */
const DISTANCE = 28;

interface Props {
  nfcState: NfcState;
  isVisible?: boolean;
}

/** A card that comes to the phone's back while one is waited for, and lies there while it works. */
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
      <Circle cx={26} cy={26} r={9} fill={colors.surface3} stroke={colors.text4} strokeWidth={1.75} />
    </Svg>
  );
}

/** Its waves are all that moves once it lies there. */
function Card({ isWorking }: { isWorking: boolean }) {
  const { colors } = useTheme();
  const phase = useSharedValue(0);
  useEffect(() => {
    phase.value = 0;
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
  const place = useAnimatedStyle(
    () => ({ transform: [{ translateY: isWorking ? 0 : (1 - phase.value) * DISTANCE }] }),
    [isWorking, phase],
  );
  const glow = useAnimatedStyle(
    () => ({ opacity: isWorking ? 0.35 + 0.65 * phase.value : 1 }),
    [isWorking, phase],
  );
  return (
    <Animated.View style={[styles.card, place]}>
      <RoCardBody line={isWorking ? colors.primary : colors.text3} />
      <Animated.View style={[StyleSheet.absoluteFill, glow]}>
        <RoCardWaves line={isWorking ? colors.primary : colors.text3} />
      </Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  picture: { height: PHONE.height + DISTANCE, alignItems: 'center' },
  card: { position: 'absolute', top: 76 },
});

import { Easing, ReduceMotion } from 'react-native-reanimated';
import { motion } from '@/ui/theme/scale';

const curve = Easing.bezierFn(...motion.curve);

/** The first frame of a browser may lie before the start of an animation, where the curve runs far out of bounds. */
function easing(part: number): number {
  'worklet';
  return part <= 0 ? 0 : curve(part);
}

/** None of it moves for people who asked their phone for less motion. */
export const APPEAR = { duration: motion.appearMs, easing, reduceMotion: ReduceMotion.System };
export const LEAVE = { duration: motion.leaveMs, easing, reduceMotion: ReduceMotion.System };

import { Easing, ReduceMotion } from 'react-native-reanimated';
import { motion } from '@/ui/theme/scale';

const curve = Easing.bezierFn(...motion.curve);

/** In browsers, the first frame can be before the animation starts, where the curve has extreme values. */
function easing(part: number): number {
  'worklet';
  return part <= 0 ? 0 : curve(part);
}

/** No animation if the user has reduced motion in the system settings. */
export const APPEAR = { duration: motion.appearMs, easing, reduceMotion: ReduceMotion.System };
export const LEAVE = { duration: motion.leaveMs, easing, reduceMotion: ReduceMotion.System };

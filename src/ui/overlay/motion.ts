import { Easing, ReduceMotion } from 'react-native-reanimated';
import { motion } from '@/ui/theme/scale';

const easing = Easing.bezier(...motion.curve);

/** None of it moves for people who asked their phone for less motion. */
export const APPEAR = { duration: motion.appearMs, easing, reduceMotion: ReduceMotion.System };
export const LEAVE = { duration: motion.leaveMs, easing, reduceMotion: ReduceMotion.System };

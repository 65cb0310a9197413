import { Easing, ReduceMotion } from 'react-native-reanimated';

const easing = Easing.bezier(0.2, 0, 0, 1);

export const APPEAR = { duration: 200, easing, reduceMotion: ReduceMotion.System };
export const LEAVE = { duration: 150, easing, reduceMotion: ReduceMotion.System };

/*
 * Starts a circle at once and then one per interval, each animating its own pair of shared values,
 * and drops the oldest when the list is full.
 */
import { useEffect, useState } from 'react';
import { Easing, makeMutable, type SharedValue, withTiming } from 'react-native-reanimated';

export interface Ripple {
  id: number;
  scale: SharedValue<number>;
  opacity: SharedValue<number>;
}

interface Rhythm {
  maxScale: number;
  rippleDuration: number;
  rippleInterval: number;
}

const FIRST_OPACITY = 0.16;

/** Circles that grow and fade. A new one starts at each interval. */
export function useCreateRippleUseCase({ maxScale, rippleDuration, rippleInterval }: Rhythm) {
  const [ripples, setRipples] = useState<Ripple[]>([]);
  useEffect(() => {
    let count = 0;
    // A circle lives for rippleDuration, so 7500 / 1000 rounds up to 8 alive at a time. Below,
    // slice(1 - 8) keeps the last seven, and the new one makes eight.
    const most = Math.ceil(rippleDuration / rippleInterval);
    const begin = () => {
      // makeMutable, because useSharedValue is a hook and can't be called in a timer.
      const ripple = { id: count++, scale: makeMutable(0), opacity: makeMutable(FIRST_OPACITY) };
      const options = { duration: rippleDuration, easing: Easing.out(Easing.quad) };
      ripple.scale.value = withTiming(maxScale, options);
      ripple.opacity.value = withTiming(0, options);
      setRipples(alive => [...alive.slice(1 - most), ripple]);
    };
    begin();
    const timer = setInterval(begin, rippleInterval);
    return () => clearInterval(timer);
  }, [maxScale, rippleDuration, rippleInterval]);
  return { ripples };
}

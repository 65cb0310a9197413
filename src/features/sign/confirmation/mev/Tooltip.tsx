import { type ReactNode, useEffect, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useLatestRef } from '@/utils/hooks/useLatestRef';

const FADE_MS = 300;

interface Props {
  /** The element that the bubble points at. */
  children: ReactNode;
  tooltipComponent: ReactNode;
  /** The delay in ms before the bubble appears. */
  delay: number;
  /** In ms, from the moment when it starts to appear. */
  duration: number;
  /** Called when the hint has disappeared by itself. */
  onClose: () => void;
  /** Another place than below the element. */
  style?: StyleProp<ViewStyle>;
}

/**
 * A hint that appears and disappears by itself. It must not take touches or focus, because there may be a
 * password prompt above its sheet by then.
 */
export function Tooltip({ children, tooltipComponent, delay, duration, onClose, style }: Props) {
  const [isShown, setIsShown] = useState(false);
  const opacity = useSharedValue(0);
  const latest = useLatestRef(onClose);

  useEffect(() => {
    const timers = [
      setTimeout(() => {
        setIsShown(true);
        opacity.value = withTiming(1, { duration: FADE_MS });
      }, delay),
      setTimeout(() => {
        opacity.value = withTiming(0, { duration: FADE_MS });
      }, delay + duration),
      setTimeout(
        () => {
          setIsShown(false);
          latest.current();
        },
        delay + duration + FADE_MS,
      ),
    ];
    return () => timers.forEach(clearTimeout);
  }, [delay, duration, opacity, latest]);

  const fading = useAnimatedStyle(() => ({ opacity: opacity.value }), [opacity]);
  return (
    <View>
      {children}
      {isShown && (
        <Animated.View
          pointerEvents="none"
          style={[{ position: 'absolute', end: 0, top: '100%' }, style, fading]}
        >
          {tooltipComponent}
        </Animated.View>
      )}
    </View>
  );
}

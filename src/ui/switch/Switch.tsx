/*
 * Draws a track with a thumb that slides when the state changes. It holds no value of its own: a
 * press reports the opposite of `value` through `onValueChange`, and the thumb moves only once the
 * parent passes the new value.
 */
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { isLaidOutRightToLeft } from '@/platform/locale';
import { APPEAR } from '@/ui/overlay/motion';
import { useTheme } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';

interface Props {
  value?: boolean;
  disabled?: boolean;
  thumbSize?: number;
  borderRadius?: number;
  trackWidth?: number;
  trackHeight?: number;
  onValueChange?: (value: boolean) => void;
  /** For screen readers. */
  label?: string;
  testID?: string;
}

/** A switch with an immediate effect. If disabled, it always looks switched off. */
export function Switch({
  value = false,
  disabled = false,
  thumbSize = 23,
  borderRadius = 46,
  trackWidth = 49,
  trackHeight = 26,
  onValueChange,
  label,
  testID,
}: Props) {
  const { colors } = useTheme();
  const isOn = value && !disabled;
  // The space around the thumb, by default (26 - 23) / 2 = 1.5.
  const margin = (trackHeight - thumbSize) / 2;
  // How far the thumb slides, by default 49 - 23 - 3 = 23. `paddingStart` follows the layout
  // direction but `translateX` doesn't, hence the negative sign from right to left.
  const way = (trackWidth - thumbSize - 2 * margin) * (isLaidOutRightToLeft() ? -1 : 1);
  const thumb = useAnimatedStyle(
    () => ({ transform: [{ translateX: withTiming(isOn ? way : 0, APPEAR) }] }),
    [isOn, way],
  );
  // Extends the touch area to a height of 44 without changing the layout, by default with (44 -
  // 26) / 2 = 9 above and below. For a higher track it is 0 rather than negative.
  const missing = Math.max(0, 44 - trackHeight) / 2;
  return (
    <Touchable
      role="switch"
      aria-checked={isOn}
      aria-label={label}
      disabled={disabled}
      testID={testID}
      hitSlop={{ top: missing, bottom: missing }}
      pressedOpacity={1}
      onPress={() => onValueChange?.(!value)}
      style={{
        width: trackWidth,
        height: trackHeight,
        borderRadius: trackHeight / 2,
        justifyContent: 'center',
        paddingStart: margin,
        backgroundColor: isOn ? colors.primary : colors.disabled,
      }}
    >
      <Animated.View
        style={[{ width: thumbSize, height: thumbSize, borderRadius, backgroundColor: colors.white }, thumb]}
      />
    </Touchable>
  );
}

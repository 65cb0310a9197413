import type { ReactNode, Ref } from 'react';
import {
  type Insets,
  Pressable,
  type PressableProps,
  type StyleProp,
  type View,
  type ViewStyle,
} from 'react-native';
import { notePressed } from '@/ui/gestures/lastPress';
import { TouchArea } from './TouchArea';

export interface TouchableProps extends Omit<PressableProps, 'children' | 'style' | 'hitSlop'> {
  ref?: Ref<View>;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Enlarges the touch area. It should be at least 44 by 44 in total. */
  hitSlop?: number | Insets;
  pressedOpacity?: number;
  /** Whether it is chosen or switched on. */
  'aria-pressed'?: boolean;
}

/** The base of everything that can be pressed. Needs a text or an `aria-label`. */
export function Touchable({
  children,
  style,
  hitSlop,
  pressedOpacity = 0.6,
  onPress,
  ...rest
}: TouchableProps) {
  const area =
    typeof hitSlop === 'number' ? { top: hitSlop, right: hitSlop, bottom: hitSlop, left: hitSlop } : hitSlop;
  return (
    <Pressable
      role="button"
      hitSlop={area}
      // Phones don't know `aria-pressed`.
      accessibilityState={{ selected: rest['aria-pressed'] }}
      onPress={
        onPress &&
        (event => {
          notePressed(event.currentTarget);
          onPress(event);
        })
      }
      {...rest}
      style={({ pressed }) => [style, pressed && !rest.disabled && { opacity: pressedOpacity }]}
    >
      {area && <TouchArea hitSlop={area} />}
      {children}
    </Pressable>
  );
}

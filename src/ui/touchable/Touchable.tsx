import type { ReactNode, Ref } from 'react';
import {
  type Insets,
  Pressable,
  type PressableProps,
  type StyleProp,
  type View,
  type ViewStyle,
} from 'react-native';
import { TouchArea } from './TouchArea';

export interface TouchableProps extends Omit<PressableProps, 'children' | 'style' | 'hitSlop'> {
  ref?: Ref<View>;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Enlarges the touch area. It should be at least 44 by 44 in total. */
  hitSlop?: number | Insets;
  pressedOpacity?: number;
}

/** The base of everything that can be pressed. Needs a text or an `aria-label`. */
export function Touchable({ children, style, hitSlop, pressedOpacity = 0.6, ...rest }: TouchableProps) {
  const area =
    typeof hitSlop === 'number' ? { top: hitSlop, right: hitSlop, bottom: hitSlop, left: hitSlop } : hitSlop;
  return (
    <Pressable
      role="button"
      hitSlop={area}
      {...rest}
      style={({ pressed }) => [style, pressed && !rest.disabled && { opacity: pressedOpacity }]}
    >
      {area && <TouchArea hitSlop={area} />}
      {children}
    </Pressable>
  );
}

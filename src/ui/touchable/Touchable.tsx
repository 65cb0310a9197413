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
  /** How far the touch area reaches beyond it. Together they measure at least 44 by 44. */
  hitSlop?: number | Insets;
  /** The answer to a finger on it. */
  pressedOpacity?: number;
}

/** Everything that can be pressed. It needs a text inside, or an `aria-label`. */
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

/*
 * Centres an icon in a coloured shape, with both colours looked up from theme roles. It only
 * draws: being disabled fades the icon and leaves the background as it is.
 */
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import type { DrawingProps } from '@/ui/icon/Icon';
import { type SolidColorRole, useColor, useOnColor } from '@/ui/theme/useColors';

interface Props {
  Icon: ComponentType<DrawingProps>;
  /** The colour roles of the circle and the icon. */
  color?: SolidColorRole;
  onColor?: SolidColorRole;
  size?: number;
  iconSize?: number;
  /**
   * Half the size by default, which makes a circle: 28 for a size of 56. A smaller radius gives a
   * rounded square.
   */
  borderRadius?: number;
  disabled?: boolean;
}

/** An icon in a coloured circle. */
export function BaseIcon({
  Icon,
  color,
  onColor,
  size = 56,
  iconSize = 32,
  borderRadius = size / 2,
  disabled = false,
}: Props) {
  const box = { width: size, height: size, borderRadius, backgroundColor: useColor(color) };
  return (
    <View style={[styles.centred, box]}>
      <Icon
        width={iconSize}
        height={iconSize}
        fill={useOnColor(onColor)}
        opacity={disabled ? 0.4 : 1}
        style={{ borderRadius }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ centred: { alignItems: 'center', justifyContent: 'center' } });

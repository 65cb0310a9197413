/*
 * Draws an icon in the middle of a square touch area that is as wide and high as `height.touch`,
 * whatever the size of the icon. As there is no visible text, `label` is the name that screen
 * readers get.
 */
import { StyleSheet } from 'react-native';
import { Icon } from '@/ui/icon/Icon';
import type { IconName } from '@/ui/icon/icons.table';
import { height } from '@/ui/theme/scale';
import type { SolidColorRole } from '@/ui/theme/useColors';
import { Touchable } from '@/ui/touchable/Touchable';

interface Props {
  icon: IconName;
  label: string;
  size?: number;
  color?: SolidColorRole;
  disabled?: boolean;
  /** The last one in a row: its drawing stands where other buttons end. */
  isLast?: boolean;
  onPress: () => void;
}

/** A small action for the item beside it. */
export function IconButton({
  icon,
  label,
  size = 20,
  color = 'text3',
  disabled = false,
  isLast = false,
  onPress,
}: Props) {
  // The end margin of the last button is negative while the icon is smaller than the touch area,
  // and takes back the empty space beside it. With a touch height of 48, an icon of 20 gives -14.
  return (
    <Touchable
      aria-label={label}
      disabled={disabled}
      style={[styles.button, disabled && styles.disabled, isLast && { marginEnd: (size - height.touch) / 2 }]}
      onPress={onPress}
    >
      <Icon name={icon} size={size} color={color} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { width: height.touch, height: height.touch, alignItems: 'center', justifyContent: 'center' },
  disabled: { opacity: 0.4 },
});

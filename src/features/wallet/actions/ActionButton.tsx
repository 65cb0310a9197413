/*
 * Draws a pressable icon with a one-line title and an optional badge. It keeps no state: the
 * caller supplies the icon, text and handler, and may override the layout through the style, which
 * is applied last.
 */
import type { ComponentType } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { BaseIcon } from '@/ui/actionSheet/BaseIcon';
import type { DrawingProps } from '@/ui/icon/Icon';
import { Text } from '@/ui/text/Text';
import { useAppStyles } from '@/ui/theme/appStyles';
import type { SolidColorRole } from '@/ui/theme/useColors';
import { Touchable } from '@/ui/touchable/Touchable';

interface Props {
  Icon: ComponentType<DrawingProps>;
  bgColor?: SolidColorRole;
  title: string;
  /** A dot that marks something new. */
  isBadgeVisible?: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A round button with its title below. */
export function ActionButton({
  Icon,
  bgColor = 'surface2Legacy',
  title,
  isBadgeVisible = false,
  onPress,
  style,
  testID,
}: Props) {
  // The badge's general look comes from the app styles; the local style follows it in the array,
  // so its offsets win.
  const { badge } = useAppStyles();
  return (
    <Touchable testID={testID} pressedOpacity={0.5} onPress={onPress} style={[styles.button, style]}>
      <View>
        <BaseIcon Icon={Icon} color={bgColor} onColor="highlight" />
        {isBadgeVisible && <View style={[badge, styles.badge]} />}
      </View>
      <Text variant="supportStrong" color="text3" numberOfLines={1}>
        {title}
      </Text>
    </Touchable>
  );
}

/**
 * The minimum width keeps buttons with short titles equally wide. Using `end` for the badge makes
 * it follow the reading direction.
 */
const styles = StyleSheet.create({
  button: { alignItems: 'center', gap: 8, minWidth: 72 },
  badge: { top: 10, end: 10 },
});

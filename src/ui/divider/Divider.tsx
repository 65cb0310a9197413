import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useTheme } from '@/ui/theme/useTheme';

/** A line or gap. The caller sets its size and colour. */
export function Divider({ style, hide = false }: { style?: StyleProp<ViewStyle>; hide?: boolean }) {
  return hide ? null : <View style={style} />;
}

/** A thin line with the full width. */
export function HairlineSeparator({ style }: { style?: StyleProp<ViewStyle> }) {
  const { colors } = useTheme();
  return <View style={[{ borderBottomWidth: 1, borderColor: colors.divider }, style]} />;
}

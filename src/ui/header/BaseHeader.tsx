import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import type { TextKey } from '@/ui/i18n/translations';
import { useText } from '@/ui/i18n/useText';
import { Text } from '@/ui/text/Text';
import { face } from '@/ui/theme/scale';
import { type SolidColorRole, useColors } from '@/ui/theme/useColors';
import { BaseStatusBar } from './BaseStatusBar';
import { DEFAULT_HEADER_HEIGHT, HEADER_SIDE_WIDTH } from './headerSizes';

export interface BaseHeaderProps {
  title?: string;
  titleKey?: TextKey;
  titleStyle?: StyleProp<TextStyle>;
  titleNumberOfLines?: number;
  titleTestId?: string;
  titleColor?: SolidColorRole;
  subtitle?: string;
  subtitleKey?: TextKey;
  subtitleStyle?: StyleProp<TextStyle>;
  subtitleNumberOfLines?: number;
  subtitleColor?: SolidColorRole;
  color?: SolidColorRole;
  /** The role of the line below. */
  divider?: SolidColorRole;
  /** Takes the place of the default height: without one in it, the header is as high as its content. */
  style?: StyleProp<ViewStyle>;
  leftComponent?: ReactNode;
  /** Above the title. */
  centerComponent?: ReactNode;
  rightComponent?: ReactNode;
  leftStyle?: StyleProp<ViewStyle>;
  centerStyle?: StyleProp<ViewStyle>;
  rightStyle?: StyleProp<ViewStyle>;
  testId?: string;
}

/** Something to press, title above subtitle, something to press. The title takes the room that both ends leave. */
export function BaseHeader({
  title,
  titleKey,
  titleStyle,
  titleColor = 'text1',
  subtitle,
  subtitleKey,
  // Both lines of its height, unless there is a subtitle.
  titleNumberOfLines = subtitle || subtitleKey ? 1 : 2,
  subtitleStyle,
  subtitleNumberOfLines,
  subtitleColor = 'text3',
  color = 'secondary',
  divider = 'transparent',
  style = { height: DEFAULT_HEADER_HEIGHT },
  leftComponent,
  centerComponent,
  rightComponent,
  leftStyle,
  centerStyle,
  rightStyle,
  testId,
  titleTestId,
}: BaseHeaderProps) {
  const titleText = useText(title, titleKey);
  const subtitleText = useText(subtitle, subtitleKey);
  const titleTint = useColors('text1', titleColor);
  const subtitleTint = useColors('text3', subtitleColor);
  const colors = {
    backgroundColor: useColors('secondary', color),
    borderColor: useColors('transparent', divider),
  };
  return (
    <View style={[styles.row, colors, style]} testID={testId}>
      <BaseStatusBar />
      <View style={[styles.side, leftStyle]}>{leftComponent}</View>
      <View style={[styles.center, centerStyle]}>
        {centerComponent}
        {!!titleText && (
          <Text
            role="heading"
            testID={titleTestId}
            numberOfLines={titleNumberOfLines}
            style={[styles.title, titleStyle, { color: titleTint }]}
          >
            {titleText}
          </Text>
        )}
        {!!subtitleText && (
          <Text
            numberOfLines={subtitleNumberOfLines}
            style={[styles.subtitle, subtitleStyle, { color: subtitleTint }]}
          >
            {subtitleText}
          </Text>
        )}
      </View>
      <View style={[styles.side, styles.right, rightStyle]}>{rightComponent}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { width: '100%', flexDirection: 'row', alignItems: 'center', borderBottomWidth: 1 },
  // Both ends are as wide as an icon at least, so that a title stands in the middle between one and none.
  side: { minWidth: HEADER_SIDE_WIDTH, alignItems: 'flex-start', paddingHorizontal: 16 },
  right: { alignItems: 'flex-end' },
  center: { flex: 1, minWidth: 0, alignItems: 'center' },
  title: { ...face.bold, maxWidth: '100%', fontSize: 18, lineHeight: 25.2, textAlign: 'center' },
  subtitle: { ...face.regular, maxWidth: '100%', fontSize: 15, lineHeight: 19, textAlign: 'center' },
});

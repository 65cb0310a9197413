import type { ReactNode } from 'react';
import {
  type StyleProp,
  StyleSheet,
  type TextProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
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
  subtitleEllipsizeMode?: TextProps['ellipsizeMode'];
  subtitleColor?: SolidColorRole;
  color?: SolidColorRole;
  /** The colour role of the line below. */
  divider?: SolidColorRole;
  /** Replaces the default height. If the style has no height, the header is as high as its content. */
  style?: StyleProp<ViewStyle>;
  leftComponent?: ReactNode;
  /** Shown above the title. */
  centerComponent?: ReactNode;
  rightComponent?: ReactNode;
  /** What both sides have at least: pages with two buttons need more than one icon's width. */
  sideWidth?: number;
  leftStyle?: StyleProp<ViewStyle>;
  centerStyle?: StyleProp<ViewStyle>;
  rightStyle?: StyleProp<ViewStyle>;
  testId?: string;
}

/** A title and subtitle in the middle of the screen, between two buttons. */
export function BaseHeader({
  title,
  titleKey,
  titleStyle,
  titleColor = 'text1',
  subtitle,
  subtitleKey,
  // Two lines fit if there is no subtitle.
  titleNumberOfLines = subtitle || subtitleKey ? 1 : 2,
  subtitleStyle,
  subtitleNumberOfLines,
  subtitleEllipsizeMode,
  subtitleColor = 'text3',
  color = 'secondary',
  divider = 'transparent',
  style = { height: DEFAULT_HEADER_HEIGHT },
  leftComponent,
  centerComponent,
  rightComponent,
  sideWidth = HEADER_SIDE_WIDTH,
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
      <View style={[styles.side, { minWidth: sideWidth }, leftStyle]}>{leftComponent}</View>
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
            ellipsizeMode={subtitleEllipsizeMode}
            style={[styles.subtitle, subtitleStyle, { color: subtitleTint }]}
          >
            {subtitleText}
          </Text>
        )}
      </View>
      <View style={[styles.side, styles.right, { minWidth: sideWidth }, rightStyle]}>{rightComponent}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { width: '100%', flexDirection: 'row', alignItems: 'center', borderBottomWidth: 1 },
  // Both sides share equally what the title leaves, whatever they hold.
  side: { flexGrow: 1, flexShrink: 1, flexBasis: 0, alignItems: 'flex-start', paddingHorizontal: 16 },
  right: { alignItems: 'flex-end' },
  center: { flexShrink: 1, minWidth: 0, alignItems: 'center' },
  title: { ...face.bold, maxWidth: '100%', fontSize: 18, lineHeight: 25.2, textAlign: 'center' },
  subtitle: { ...face.regular, maxWidth: '100%', fontSize: 15, lineHeight: 19, textAlign: 'center' },
});

/*
 * Lays out a label and an optional icon, and covers them with a spinner while loading. The content
 * then only becomes transparent instead of being removed, so the button keeps its size. Loading
 * also blocks presses, just as `disabled` does. Colours and sizes arrive ready from the caller,
 * whose `style` comes after the frame's own and can replace its padding.
 */
import type { ReactElement } from 'react';
import {
  ActivityIndicator,
  type DimensionValue,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Text } from '@/ui/text/Text';
import { face, height as heights } from '@/ui/theme/scale';
import { Touchable } from '@/ui/touchable/Touchable';

const LINE_HEIGHT = 22.4;

interface Props {
  label: string;
  spokenLabel?: string;
  labelStyle?: StyleProp<TextStyle>;
  /** Colours, not roles. */
  background: string;
  foreground: string;
  spinner?: string;
  icon?: ReactElement;
  iconPosition?: 'left' | 'right';
  disabled: boolean;
  loading: boolean;
  height: DimensionValue | undefined;
  style?: StyleProp<ViewStyle>;
  testId?: string;
  onPress?: () => void;
}

/** The common part of all buttons: a label with an icon, or a spinner while loading. */
export function ButtonFrame({
  label,
  spokenLabel = label,
  labelStyle,
  background,
  foreground,
  spinner = foreground,
  icon,
  iconPosition = 'left',
  disabled,
  loading,
  height,
  style,
  testId,
  onPress,
}: Props) {
  // A number is taken as it is. Without a height, the frame is about as high as one line, 22.4.
  // Other values, such as percentages, can't be measured here and count as high enough, so they
  // get no extra touch area.
  const drawnHeight =
    typeof height === 'number' ? height : height === undefined ? LINE_HEIGHT : heights.touch;
  // The caller's label style can be a nested list or undefined, so it's flattened first. Its line
  // height decides how many lines fit: at 22.4, a height of 40 gives 1 line and 46 gives 2.
  const { lineHeight = LINE_HEIGHT } = StyleSheet.flatten(labelStyle) ?? {};
  // The part of the touch height that is lacking, split between top and bottom. If the touch
  // height is 48, a line of 22.4 gets 12.8 on each side. It's 0 for taller buttons, which get no
  // `hitSlop` at all.
  const missing = Math.max(0, heights.touch - drawnHeight) / 2;
  return (
    <Touchable
      testID={testId}
      disabled={disabled || loading}
      aria-busy={loading}
      // The spinner hides the label, but screen readers still need it.
      aria-label={spokenLabel}
      hitSlop={missing ? { top: missing, right: 8, bottom: missing, left: 8 } : undefined}
      onPress={onPress}
      style={[styles.frame, { height, backgroundColor: background }, style]}
    >
      <View
        collapsable={false}
        style={[styles.content, iconPosition === 'right' && styles.iconLast, loading && styles.hidden]}
      >
        {icon}
        {!!label && (
          <Text
            // Long translations need two lines. Only small buttons have no space for them.
            numberOfLines={typeof height === 'number' ? Math.floor(height / lineHeight) : 2}
            style={[styles.label, { color: foreground }, labelStyle]}
          >
            {label}
          </Text>
        )}
      </View>
      {loading && <ActivityIndicator size="small" color={spinner} style={StyleSheet.absoluteFill} />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  frame: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 16 },
  content: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  iconLast: { flexDirection: 'row-reverse' },
  hidden: { opacity: 0 },
  label: { ...face.medium, fontSize: 16, lineHeight: LINE_HEIGHT, textAlign: 'center', flexShrink: 1 },
});

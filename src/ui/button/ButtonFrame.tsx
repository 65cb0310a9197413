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
  /** The colours as they are drawn; the roles are the caller's business. */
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

/** What the buttons have in common: a label with its icon, or a spinner in their place while something runs. */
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
  const drawnHeight =
    typeof height === 'number' ? height : height === undefined ? LINE_HEIGHT : heights.touch;
  const missing = Math.max(0, heights.touch - drawnHeight) / 2;
  return (
    <Touchable
      testID={testId}
      disabled={disabled || loading}
      aria-busy={loading}
      // The label is there while the spinner hides it from the eyes.
      aria-label={spokenLabel}
      hitSlop={missing ? { top: missing, right: 8, bottom: missing, left: 8 } : undefined}
      onPress={onPress}
      style={[styles.frame, { height, backgroundColor: background }, style]}
    >
      <View style={[styles.content, iconPosition === 'right' && styles.iconLast, loading && styles.hidden]}>
        {icon}
        {!!label && (
          <Text
            // Two lines of a long language fit into all but the compact ones.
            numberOfLines={typeof height === 'number' && height < 46 ? 1 : 2}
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

import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { View } from 'react-native';
import { corner, height as heights } from '@/ui/theme/scale';
import type { SolidColorRole } from '@/ui/theme/useColors';
import { useTheme } from '@/ui/theme/useTheme';
import { useThrottle } from '@/utils/hooks/useThrottle';
import { ON_CLICK_THROTTLE_MS } from './BaseButton';
import { ButtonFrame } from './ButtonFrame';

type Variant = 'primary' | 'secondary' | 'tertiary';

/** Fill and title, and both while the button is disabled. */
const COLORS: Record<Variant, [SolidColorRole, SolidColorRole, SolidColorRole, SolidColorRole]> = {
  primary: ['primary', 'onPrimary', 'primaryDisabled', 'onPrimaryDisabled'],
  secondary: ['secondary', 'onSecondary', 'secondaryDisabled', 'onSecondaryDisabled'],
  tertiary: ['tertiary', 'onTertiary', 'tertiaryDisabled', 'onTertiaryDisabled'],
};

const HEIGHTS = { sm: 40, md: 46, lg: heights.button };

interface Props {
  title: string;
  variant?: Variant;
  onPress?: () => void;
  disabled?: boolean;
  loading?: boolean;
  size?: keyof typeof HEIGHTS;
  /** Of the button, and of the box around it. */
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  testId?: string;
}

export function FilledButton({
  title,
  variant = 'primary',
  onPress,
  disabled = false,
  loading = false,
  size = 'lg',
  style,
  containerStyle,
  titleStyle,
  testId,
}: Props) {
  const { colors } = useTheme();
  const press = useThrottle(() => onPress?.(), ON_CLICK_THROTTLE_MS);
  const [fill, label, disabledFill, disabledLabel] = COLORS[variant];
  return (
    <View style={containerStyle}>
      <ButtonFrame
        label={title}
        labelStyle={titleStyle}
        background={colors[disabled ? disabledFill : fill]}
        foreground={colors[disabled ? disabledLabel : label]}
        disabled={disabled}
        loading={loading}
        pressedOpacity={0.5}
        height={HEIGHTS[size]}
        style={[{ borderRadius: corner.input }, style]}
        testId={testId}
        onPress={press}
      />
    </View>
  );
}

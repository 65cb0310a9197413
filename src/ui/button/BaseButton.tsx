import type { ReactElement } from 'react';
import type { DimensionValue, StyleProp, TextStyle, ViewStyle } from 'react-native';
import { useNewsOnceGone } from '@/ui/gestures/useNewsOnceGone';
import type { TextKey } from '@/ui/i18n/translations';
import { useText } from '@/ui/i18n/useText';
import { corner, height as heights } from '@/ui/theme/scale';
import { type SolidColorRole, useColors, useLoadingColor } from '@/ui/theme/useColors';
import { useThrottle } from '@/utils/hooks/useThrottle';
import { ButtonFrame } from './ButtonFrame';
import { ShapeType } from './buttonTypes';

/** Long enough that a double tap only runs an action once. */
export const ON_CLICK_THROTTLE_MS = 500;

/** A button with an icon needs a text or, for screen readers, a label. */
export type NamedIcon =
  | { icon?: undefined }
  | { icon: ReactElement; text: string }
  | { icon: ReactElement; textKey: TextKey }
  | { icon: ReactElement; label: string };

export interface BaseButtonProps {
  /** Filled, with a border, or only a label. */
  type?: 'solid' | 'outline' | 'clear';
  text?: string;
  textKey?: TextKey;
  /** For screen readers, if the button has no text. */
  label?: string;
  textStyle?: StyleProp<TextStyle>;
  textUnderline?: boolean;
  /** The colour roles of the background and the label. */
  color?: SolidColorRole;
  onColor?: SolidColorRole;
  loading?: boolean;
  loadingColor?: string;
  disabled?: boolean;
  shape?: ShapeType | `${ShapeType}`;
  size?: 'large' | 'medium';
  width?: DimensionValue;
  height?: DimensionValue;
  borderRadius?: number;
  borderWidth?: number;
  style?: StyleProp<ViewStyle>;
  icon?: ReactElement;
  iconPosition?: 'left' | 'right';
  testId?: string;
  onClicked?: () => void;
}

/** The colour roles of the background and the label while the button is disabled. */
const DISABLED: { [role in SolidColorRole]?: [SolidColorRole, SolidColorRole] } = {
  primary: ['primaryDisabled', 'onPrimaryDisabled'],
  secondary: ['secondaryDisabled', 'onSecondaryDisabled'],
  tertiary: ['tertiaryDisabled', 'onTertiaryDisabled'],
  transparent: ['transparent', 'onSecondaryDisabled'],
};

const HEIGHTS = { large: heights.button, medium: 40 };

export function BaseButton({
  type = 'solid',
  text,
  textKey,
  label,
  textStyle,
  textUnderline = false,
  color = type === 'solid' ? 'primary' : 'transparent',
  onColor = type === 'solid' ? 'onPrimary' : 'highlight',
  loading = false,
  loadingColor,
  disabled = false,
  shape = ShapeType.RECTANGLE,
  size = 'large',
  width,
  height = type === 'clear' ? undefined : HEIGHTS[size],
  borderRadius = shape === ShapeType.OVAL ? corner.round : roundingOf(height),
  borderWidth = 1,
  style,
  icon,
  iconPosition,
  testId,
  onClicked,
}: BaseButtonProps) {
  const press = useThrottle(() => onClicked?.(), ON_CLICK_THROTTLE_MS);
  const markPressed = useNewsOnceGone();
  const [disabledFill, disabledLabel] = DISABLED[color] ?? ['disabled', 'text4'];
  const background = useColors(disabled ? disabledFill : color);
  const foreground = useColors(disabled ? disabledLabel : onColor);
  const stroke = useColors('stroke');
  const spinner = useLoadingColor(type, onColor);
  return (
    <ButtonFrame
      label={useText(text, textKey)}
      spokenLabel={label}
      labelStyle={[textUnderline && { textDecorationLine: 'underline' }, textStyle]}
      background={background}
      foreground={foreground}
      spinner={loadingColor ?? spinner}
      icon={icon}
      iconPosition={iconPosition}
      disabled={disabled}
      loading={loading}
      height={height}
      style={[
        { width, borderRadius },
        type === 'outline' && { borderWidth, borderColor: stroke },
        type === 'clear' && { paddingHorizontal: 0 },
        style,
      ]}
      testId={testId}
      onPress={() => {
        markPressed();
        press();
      }}
    />
  );
}

/** Small buttons need a smaller radius to look equally round. */
function roundingOf(height: DimensionValue | undefined): number {
  return typeof height === 'number' && height < 48 ? corner.input : corner.button;
}

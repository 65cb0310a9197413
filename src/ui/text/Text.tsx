import { Text as PlatformText, type TextProps as PlatformTextProps } from 'react-native';
import type { ColorRole } from '@/ui/theme/colors';
import { tabular, textStyle } from '@/ui/theme/scale';
import { useTheme } from '@/ui/theme/useTheme';
import { naturalAlign } from './naturalAlign';

export interface TextProps extends PlatformTextProps {
  /** How it is set; body when nothing is said. */
  variant?: keyof typeof textStyle;
  color?: Exclude<ColorRole, 'gradientBg1Colors'>;
  /** Digits of one width. */
  numeric?: boolean;
}

/** Every text of the application. It doesn't scale with the system's font size: amounts and addresses must fit. */
export function Text({ variant = 'body', color = 'text1', numeric, style, ...rest }: TextProps) {
  const { colors } = useTheme();
  return (
    <PlatformText
      allowFontScaling={false}
      {...rest}
      style={[naturalAlign(), textStyle[variant], { color: colors[color] }, numeric && tabular, style]}
    />
  );
}

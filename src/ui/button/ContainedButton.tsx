import type { SolidColorRole } from '@/ui/theme/useColors';
import { BaseButton, type BaseButtonProps, type NamedIcon } from './BaseButton';

type Props = Omit<BaseButtonProps, 'type' | 'textUnderline' | 'borderWidth'> & NamedIcon;

/** The colour role of the label on a background. */
const LABEL_ON: { [fill in SolidColorRole]?: SolidColorRole } = {
  secondary: 'onSecondary',
  tertiary: 'onTertiary',
};

/**
 * The standard button. By default it's the main action of a screen. For other actions use
 * `color="secondary"`, an `OutlineButton` or a `TextButton`.
 */
export function ContainedButton({
  color = 'primary',
  onColor = LABEL_ON[color] ?? 'onPrimary',
  ...rest
}: Props) {
  return <BaseButton type="solid" color={color} onColor={onColor} {...rest} />;
}

import type { SolidColorRole } from '@/ui/theme/useColors';
import { BaseButton, type BaseButtonProps, type NamedIcon } from './BaseButton';

type Props = Omit<BaseButtonProps, 'type' | 'textUnderline' | 'borderWidth'> & NamedIcon;

/** The label that can be read on a fill. */
const LABEL_ON: { [fill in SolidColorRole]?: SolidColorRole } = {
  secondary: 'onSecondary',
  tertiary: 'onTertiary',
};

/**
 * The button of all pages, sheets and alerts. As it comes, it is the one next step of a screen; what stands beside or
 * below that is `color="secondary"`, an `OutlineButton` or a `TextButton`.
 */
export function ContainedButton({
  color = 'primary',
  onColor = LABEL_ON[color] ?? 'onPrimary',
  ...rest
}: Props) {
  return <BaseButton type="solid" color={color} onColor={onColor} {...rest} />;
}

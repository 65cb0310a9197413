/*
 * Fixes the type of `BaseButton` to an outline, with defaults for both colour roles that a caller
 * can override.
 */
import { BaseButton, type BaseButtonProps } from './BaseButton';

type Props = Omit<BaseButtonProps, 'type' | 'textUnderline' | 'icon' | 'iconPosition' | 'loadingColor'>;

/** The secondary button beside a filled one. */
export function OutlineButton({ color = 'transparent', onColor = 'onSecondary2', ...rest }: Props) {
  return <BaseButton type="outline" color={color} onColor={onColor} {...rest} />;
}

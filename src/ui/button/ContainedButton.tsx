import { BaseButton, type BaseButtonProps, type NamedIcon } from './BaseButton';

type Props = Omit<BaseButtonProps, 'type' | 'textUnderline' | 'borderWidth'> & NamedIcon;

/** A filled button: the one thing to do next on a screen, unless it says another colour. */
export function ContainedButton({ color = 'primary', onColor = 'onPrimary', ...rest }: Props) {
  return <BaseButton type="solid" color={color} onColor={onColor} {...rest} />;
}

/*
 * Fixes the type of `BaseButton` to a label alone, and passes on just the listed props, which
 * don't include a background colour.
 */
import { BaseButton, type BaseButtonProps, type NamedIcon } from './BaseButton';

type Props = Pick<
  BaseButtonProps,
  | 'style'
  | 'textStyle'
  | 'testId'
  | 'text'
  | 'textKey'
  | 'label'
  | 'disabled'
  | 'loading'
  | 'width'
  | 'height'
  | 'onColor'
  | 'textUnderline'
  | 'icon'
  | 'iconPosition'
  | 'onClicked'
> &
  NamedIcon;

/** A button without background or border. */
export function TextButton(props: Props) {
  return <BaseButton type="clear" {...props} />;
}

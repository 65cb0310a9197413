import { BaseButton, type BaseButtonProps } from './BaseButton';

type Props = Pick<
  BaseButtonProps,
  | 'style'
  | 'textStyle'
  | 'testId'
  | 'text'
  | 'textKey'
  | 'disabled'
  | 'width'
  | 'height'
  | 'onColor'
  | 'textUnderline'
  | 'icon'
  | 'iconPosition'
  | 'onClicked'
>;

/** A label that can be pressed. */
export function TextButton(props: Props) {
  return <BaseButton type="clear" {...props} />;
}

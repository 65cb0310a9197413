import { textStyle } from '@/ui/theme/scale';
import { BaseHeader, type BaseHeaderProps } from './BaseHeader';
import { HeaderBtnType, HeaderButton, type PressOf } from './HeaderButton';

type Props = Pick<
  BaseHeaderProps,
  | 'title'
  | 'titleStyle'
  | 'titleNumberOfLines'
  | 'style'
  | 'centerStyle'
  | 'rightComponent'
  | 'sideWidth'
  | 'divider'
  | 'color'
> & { backButtonTestID?: string } & PressOf<'backBtnType', 'onBackPressed'>;

/**
 * The header of all pages: with a back arrow, a close button (`HeaderBtnType.close`) or, on the first page of
 * a tab, no button (`HeaderBtnType.none`).
 */
export function BackHeader({
  backBtnType = HeaderBtnType.back,
  onBackPressed,
  backButtonTestID,
  color = 'background',
  titleStyle = textStyle.heading,
  ...rest
}: Props) {
  const back = <HeaderButton btnType={backBtnType} onPressed={onBackPressed} testID={backButtonTestID} />;
  return <BaseHeader {...rest} titleStyle={titleStyle} color={color} leftComponent={back} />;
}

import { textStyle } from '@/ui/theme/scale';
import { BaseHeader, type BaseHeaderProps } from './BaseHeader';
import { HeaderBtnType, HeaderButton } from './HeaderButton';

interface Props
  extends Pick<
    BaseHeaderProps,
    | 'title'
    | 'titleStyle'
    | 'titleNumberOfLines'
    | 'style'
    | 'centerStyle'
    | 'rightComponent'
    | 'divider'
    | 'color'
  > {
  backBtnType?: HeaderBtnType;
  onBackPressed?: () => void;
  backButtonTestID?: string;
}

/** The header of a screen that one returns from, or of a sheet that one closes. */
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

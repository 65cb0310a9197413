import { textStyle } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Header, type HeaderProps } from './Header';
import { HeaderBtnType } from './HeaderButton';

/**
 * The header of sheets, used by `SheetPanel`. Pages use `BackHeader`. `headerStyle` and `titleStyle` replace
 * the default styles completely.
 */
export function ThemeHeader({
  showBottomDivider = true,
  headerStyle,
  titleStyle = textStyle.heading,
  ...rest
}: HeaderProps) {
  const styles = useStyles();
  return (
    <Header
      headerBtnType={HeaderBtnType.back}
      {...rest}
      showBottomDivider={showBottomDivider}
      headerStyle={headerStyle ?? styles.header}
      titleStyle={titleStyle}
    />
  );
}

const useStyles = makeStyles(({ colors }) => ({ header: { backgroundColor: colors.background } }));

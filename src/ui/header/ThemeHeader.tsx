import { face } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Header, type HeaderProps } from './Header';
import { HeaderBtnType } from './HeaderButton';

/** The header of most screens. A `headerStyle` or `titleStyle` takes the place of its own whole. */
export function ThemeHeader({
  showBottomDivider = true,
  headerBtnType = HeaderBtnType.back,
  headerStyle,
  titleStyle,
  ...rest
}: HeaderProps) {
  const styles = useStyles();
  return (
    <Header
      {...rest}
      showBottomDivider={showBottomDivider}
      headerBtnType={headerBtnType}
      headerStyle={headerStyle ?? styles.header}
      titleStyle={titleStyle ?? styles.title}
    />
  );
}

const useStyles = makeStyles(({ colors }) => ({
  header: { backgroundColor: colors.background },
  title: { ...face.semibold, fontSize: 17, lineHeight: 24, letterSpacing: -0.2, color: colors.text1 },
}));

/*
 * Draws the rounded surface and the header of a sheet, and puts the content below. It doesn't
 * slide or hide itself: the ModalView around it does the moving, and `onClose` only reports that
 * the close button was pressed, so the owner has to change its state.
 */
import type { ReactNode } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { HeaderBtnType, HeaderButton } from '@/ui/header/HeaderButton';
import { ThemeHeader } from '@/ui/header/ThemeHeader';
import { corner, textStyle } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';

interface Props {
  title: string;
  titleStyle?: StyleProp<TextStyle>;
  onClose: () => void;
  style?: StyleProp<ViewStyle>;
  testIds?: { panel: string; title: string; close: string };
  children: ReactNode;
}

/** The standard panel of a sheet: a rounded surface with a title and a close button. */
export function SheetPanel({ title, titleStyle, onClose, style, testIds, children }: Props) {
  const styles = useStyles();
  // `style` comes last, so that a caller can override the panel's own values or limit its height,
  // as CommonModal does.
  return (
    <View style={[styles.panel, style]} testID={testIds?.panel}>
      <ThemeHeader
        title={title}
        titleStyle={[styles.title, titleStyle]}
        titleNumberOfLines={2}
        titleTestId={testIds?.title}
        headerStyle={styles.header}
        headerButton={
          <HeaderButton btnType={HeaderBtnType.close} onPressed={onClose} testID={testIds?.close} />
        }
        headerBtnType={HeaderBtnType.none}
        showBottomDivider={false}
      />
      {children}
    </View>
  );
}

/**
 * `flexShrink` lets the panel get lower when a keyboard takes up space. The header is transparent,
 * so that it doesn't cover the rounded corners with its own background.
 */
const useStyles = makeStyles(({ colors }) => ({
  panel: {
    flexShrink: 1,
    backgroundColor: colors.surface,
    borderTopLeftRadius: corner.sheet,
    borderTopRightRadius: corner.sheet,
    paddingTop: 8,
  },
  header: { backgroundColor: colors.transparent },
  title: { ...textStyle.heading, color: colors.text1 },
}));

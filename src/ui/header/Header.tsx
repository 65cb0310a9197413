import type { ReactElement, ReactNode } from 'react';
import { StatusBar, type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Text } from '@/ui/text/Text';
import { face } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { useWalletMode } from '@/ui/theme/WalletModeContext';
import { WalletMode } from '@/utils/cardId';
import { type HeaderBtnType, HeaderButton } from './HeaderButton';
import { HEADER_HEIGHT } from './headerSizes';

export interface HeaderProps {
  title?: string;
  titleKey?: string;
  /** Takes the place of the left button. */
  headerButton?: ReactElement;
  headerBtnType?: HeaderBtnType;
  /** Of the left button. */
  onPressed?: () => void;
  rightButton?: ReactNode;
  rightButtonTestId?: string;
  centerComponent?: ReactNode;
  headerStyle?: StyleProp<ViewStyle>;
  headerButtonStyle?: StyleProp<ViewStyle>;
  rightButtonStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  showBottomDivider?: boolean;
}

export function Header({
  title,
  titleKey,
  headerButton,
  headerBtnType,
  onPressed,
  rightButton,
  rightButtonTestId,
  centerComponent,
  headerStyle,
  headerButtonStyle,
  rightButtonStyle,
  titleStyle,
  showBottomDivider = false,
}: HeaderProps) {
  const styles = useStyles();
  const { t } = useTranslation();
  const isCard = useWalletMode() === WalletMode.Hardware;
  const text = titleKey ? t(titleKey) : title;
  return (
    <View>
      <StatusBar barStyle={isCard ? 'light-content' : 'dark-content'} />
      <View style={[styles.row, headerStyle]}>
        {centerComponent}
        {!!text && (
          <Text role="heading" numberOfLines={1} style={[styles.title, titleStyle]}>
            {text}
          </Text>
        )}
        <View style={[styles.button, styles.left, headerButtonStyle]}>
          {headerButton ?? <HeaderButton btnType={headerBtnType} onPressed={onPressed} />}
        </View>
        {rightButton && (
          <View style={[styles.button, styles.right, rightButtonStyle]} testID={rightButtonTestId}>
            {rightButton}
          </View>
        )}
      </View>
      {showBottomDivider && <View style={styles.divider} />}
    </View>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  row: {
    height: HEADER_HEIGHT,
    width: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    // Room for a button at either end.
    paddingHorizontal: 72,
    backgroundColor: colors.background2,
  },
  title: { ...face.medium, fontSize: 20, lineHeight: 28, color: colors.text1, textAlign: 'center' },
  button: { position: 'absolute', top: 0, bottom: 0, justifyContent: 'center' },
  left: { start: 16 },
  right: { end: 16 },
  divider: { height: 1, backgroundColor: colors.divider2 },
}));

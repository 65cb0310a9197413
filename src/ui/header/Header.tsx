import type { ReactElement, ReactNode } from 'react';
import { StatusBar, type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Text } from '@/ui/text/Text';
import { face } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { useWalletMode } from '@/ui/theme/WalletModeContext';
import { WalletMode } from '@/utils/cardId';
import { type HeaderBtnType, HeaderButton } from './HeaderButton';
import { HEADER_HEIGHT, HEADER_SIDE_WIDTH } from './headerSizes';

export interface HeaderProps {
  title?: string;
  titleKey?: TextKey;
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
  titleNumberOfLines?: number;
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
  titleNumberOfLines = 2,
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
        <View style={[styles.side, headerButtonStyle]}>
          {headerButton ?? <HeaderButton btnType={headerBtnType} onPressed={onPressed} />}
        </View>
        <View style={styles.center}>
          {centerComponent}
          {!!text && (
            <Text
              role="heading"
              numberOfLines={titleNumberOfLines}
              style={[styles.title, titleStyle, styles.fitting]}
            >
              {text}
            </Text>
          )}
        </View>
        <View style={[styles.side, styles.right, rightButtonStyle]} testID={rightButtonTestId}>
          {rightButton}
        </View>
      </View>
      {showBottomDivider && <View style={styles.divider} />}
    </View>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  row: {
    // A title of two lines may take more.
    minHeight: HEADER_HEIGHT,
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: colors.background2,
  },
  title: { ...face.medium, fontSize: 20, lineHeight: 28, color: colors.text1, textAlign: 'center' },
  fitting: { maxWidth: '100%' },
  center: { flex: 1, minWidth: 0, alignItems: 'center' },
  // Both ends are as wide as an icon at least, so that a title stands in the middle between one and none.
  side: { minWidth: HEADER_SIDE_WIDTH, alignItems: 'flex-start', paddingHorizontal: 16 },
  right: { alignItems: 'flex-end' },
  divider: { height: 1, backgroundColor: colors.divider2 },
}));

/*
 * Lays out the header of a web page: a close button, the title above the site, and optional share
 * and reload buttons. The site is cut to the letters that fit between the two sides, so the width
 * of the window decides how much of it is shown.
 */
import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useGoBack } from '@/features/navigation/hooks';
import { BaseHeader } from '@/ui/header/BaseHeader';
import { HeaderBtnType, HeaderButton } from '@/ui/header/HeaderButton';
import { HEADER_ICON_SIZE } from '@/ui/header/headerSizes';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { textStyle } from '@/ui/theme/scale';
import { useTheme } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { endOf } from './pageAddress';

interface RightButtonProps {
  onShare?: () => void;
  onRefresh?: () => void;
  /** Replaces the reload button with a spinner. */
  isLoading?: boolean;
}

interface Props {
  title: string;
  subTitle?: string;
  /**
   * Without this callback there is no reload button, and then isLoading has no effect either.
   */
  onRefreshed?: () => void;
  onLinkShared?: () => void;
  isLoading?: boolean;
}

/** The width of one letter of the site. */
const LETTER = 7.5;

/** The header above a third-party web page: its name and site, with buttons. */
export function DappWebHeader({ title, subTitle, onRefreshed, onLinkShared, isLoading }: Props) {
  // With icons of 24 points, SIDE is 2 × 24 + 20 + 32 = 100. A window of 375 points leaves 175,
  // which is room for 23 letters: a longer site becomes "…" and its last 22.
  const { width } = useWindowDimensions();
  return (
    <BaseHeader
      title={title}
      titleStyle={textStyle.heading}
      subtitle={endOf(subTitle, Math.floor((width - 2 * SIDE) / LETTER))}
      subtitleEllipsizeMode="head"
      subtitleStyle={textStyle.support}
      subtitleNumberOfLines={1}
      color="background"
      sideWidth={SIDE}
      leftComponent={<DappHeaderLeftButton />}
      rightComponent={
        <DappHeaderRightButton onShare={onLinkShared} onRefresh={onRefreshed} isLoading={isLoading} />
      }
    />
  );
}

/**
 * The hook runs during the render and returns the handler for the press.
 */
export const DappHeaderLeftButton = () => (
  <HeaderButton btnType={HeaderBtnType.close} onPressed={useGoBack()} />
);

export function DappHeaderRightButton({ onShare, onRefresh, isLoading }: RightButtonProps) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  // The spinner replaces only the icon, so a press while the page is loading still calls
  // onRefresh.
  return (
    <View style={styles.buttons}>
      {onShare && (
        <Touchable aria-label={t('webPage_btn_share')} hitSlop={GAP / 2} onPress={onShare}>
          <Icon name="share" size={HEADER_ICON_SIZE} />
        </Touchable>
      )}
      {onRefresh && (
        <Touchable aria-label={t('webPage_btn_refresh')} hitSlop={GAP / 2} onPress={onRefresh}>
          {isLoading ? (
            <ActivityIndicator color={colors.text2} style={styles.spinner} />
          ) : (
            <Icon name="refresh-cw" size={HEADER_ICON_SIZE} />
          )}
        </Touchable>
      )}
    </View>
  );
}

/** With half of this gap on both sides, each button is 44 points wide. */
const GAP = 20;
/** The width of two icons. */
const SIDE = 2 * HEADER_ICON_SIZE + GAP + 32;

/**
 * Evaluated while the module loads, so GAP must be declared above. The spinner has the size of the
 * icon, which keeps the buttons in place when they are swapped.
 */
const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: GAP },
  spinner: { width: HEADER_ICON_SIZE, height: HEADER_ICON_SIZE },
});

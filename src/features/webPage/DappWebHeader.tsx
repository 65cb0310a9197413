import { ActivityIndicator, StyleSheet, View } from 'react-native';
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
  /** A spinner takes the place of the reload button while the page is loading. */
  isLoading?: boolean;
}

interface Props {
  title: string;
  subTitle?: string;
  onRefreshed?: () => void;
  onLinkShared?: () => void;
  isLoading?: boolean;
}

const SITE_LENGTH = 26;

/** Above a page of a stranger: whose it is, and what can be done with it. */
export function DappWebHeader({ title, subTitle, onRefreshed, onLinkShared, isLoading }: Props) {
  return (
    <BaseHeader
      title={title}
      titleStyle={textStyle.heading}
      subtitle={endOf(subTitle, SITE_LENGTH)}
      subtitleStyle={textStyle.support}
      subtitleNumberOfLines={1}
      color="background"
      leftStyle={styles.side}
      rightStyle={styles.side}
      leftComponent={<DappHeaderLeftButton />}
      rightComponent={
        <DappHeaderRightButton onShare={onLinkShared} onRefresh={onRefreshed} isLoading={isLoading} />
      }
    />
  );
}

export const DappHeaderLeftButton = () => (
  <HeaderButton btnType={HeaderBtnType.close} onPressed={useGoBack()} />
);

export function DappHeaderRightButton({ onShare, onRefresh, isLoading }: RightButtonProps) {
  const { t } = useTranslation();
  const { colors } = useTheme();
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

/** Both buttons measure 44 with the half of it. */
const GAP = 20;

const styles = StyleSheet.create({
  // Both ends are as wide as two icons, so that the title stands in the middle.
  side: { minWidth: 2 * HEADER_ICON_SIZE + GAP + 32 },
  buttons: { flexDirection: 'row', gap: GAP },
  spinner: { width: HEADER_ICON_SIZE, height: HEADER_ICON_SIZE },
});

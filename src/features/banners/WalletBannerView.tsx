/*
 * Draws a single wallet announcement: an icon for its type, title, description and optional page
 * dots, with a close button beside them. The body and the close button are separate siblings, so
 * closing works even if the body can't be pressed, and doesn't open the announcement.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { WalletBannerType } from '@/services/banners/banner';
import { IconButton } from '@/ui/button/IconButton';
import { toListText } from '@/ui/i18n/listText';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import type { IconName } from '@/ui/icon/icons.table';
import { Text } from '@/ui/text/Text';
import { corner, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import type { UiWalletBanner } from './uiWalletBanner';

/**
 * Typed as a full Record, so adding a banner type without an icon fails to compile.
 */
const ICONS: Record<WalletBannerType, IconName> = {
  [WalletBannerType.NEW_CHAIN]: 'globe',
  [WalletBannerType.NEW_FEATURE]: 'star',
  [WalletBannerType.EVENT]: 'bell',
};

interface Props {
  item: UiWalletBanner;
  /** The page dots. */
  paginationComponent?: ReactNode;
  /**
   * Both callbacks get the banner's name, which is how the owner of the list finds the entry
   * again.
   */
  onPressBanner: (name: string) => void;
  onPressClose: (name: string) => void;
}

export function WalletBannerView({ item, paginationComponent, onPressBanner, onPressClose }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  // showEnterArrow controls two things at once: the chevron and whether the body reacts to
  // presses. An announcement that leads nowhere therefore doesn't look as if it could be opened.
  const { name, title, description, type, showEnterArrow } = item;
  return (
    <View style={styles.card}>
      <Touchable style={styles.body} disabled={!showEnterArrow} onPress={() => onPressBanner(name)}>
        <Icon name={ICONS[type]} size={20} color="text2" />
        <View style={styles.texts}>
          <View style={styles.title}>
            <Text variant="bodyStrong" numberOfLines={1} style={styles.shrink}>
              {title}
            </Text>
            {showEnterArrow && <Icon name="chevron-right" size={16} color="text3" />}
          </View>
          <Text variant="support" color="text3" numberOfLines={2}>
            {description}
          </Text>
          {paginationComponent}
        </View>
      </Touchable>
      <IconButton
        icon="x"
        size={16}
        label={toListText([t('cmm_close'), title])}
        onPress={() => onPressClose(name)}
      />
    </View>
  );
}

/**
 * The body has no end padding because the close button follows directly. The title may shrink, so
 * a long one is cut off and leaves room for the chevron behind it.
 */
const useStyles = makeStyles(({ colors }) => ({
  card: { flex: 1, flexDirection: 'row', borderRadius: corner.card, backgroundColor: colors.surface },
  body: { flex: 1, flexDirection: 'row', gap: space.s, padding: space.m, paddingEnd: 0 },
  texts: { flex: 1, gap: 2 },
  title: { flexDirection: 'row', alignItems: 'center', gap: space.xxs },
  shrink: { flexShrink: 1 },
}));

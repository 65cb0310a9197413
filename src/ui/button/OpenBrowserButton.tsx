/*
 * Hands the given URL to `followLink` when its icon is pressed. The drawing is only 16 wide, so
 * `hitSlop` enlarges the touch area, and the translated label names the link for screen readers.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { followLink } from '@/platform/links';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { AppStyles } from '@/ui/theme/appStyles';
import { Touchable } from '@/ui/touchable/Touchable';

/** Opens a URL in the external browser. */
export function OpenBrowserButton({ url, style }: { url: string; style?: StyleProp<ViewStyle> }) {
  const { t } = useTranslation();
  return (
    <Touchable
      role="link"
      aria-label={t('cmm_openInBrowser')}
      hitSlop={AppStyles.hitSlop}
      onPress={() => followLink(url)}
      style={style}
    >
      <Icon name="external-link" size={16} color="text3" />
    </Touchable>
  );
}

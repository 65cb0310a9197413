/*
 * Draws a red banner with a warning icon and a translated text. It has no props or state:
 * `DappPage` renders it for as long as the site counts as phishing.
 */
import { StyleSheet } from 'react-native';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { drawing } from '@/ui/icon/Icon';
import { LiveView } from '@/ui/status/Live';
import { Text } from '@/ui/text/Text';
import { paletteColors } from '@/ui/theme/palette';
import { edge, space } from '@/ui/theme/scale';

const Warning = drawing('triangle-alert');
/**
 * Shared by the icon's stroke and the text, so that they match on the red background.
 */
const INK = paletteColors.white500;

/** Covers a page that is known for phishing. */
export function PhisingAlert() {
  const { t } = useTranslation();
  return (
    <LiveView style={styles.banner} role="alert">
      <Warning width={20} height={20} stroke={INK} />
      <Text variant="supportStrong" style={styles.text}>
        {t('tx_security_phishing_website')}
      </Text>
    </LiveView>
  );
}

/**
 * Fixed palette colours instead of theme colours keep the banner the same in light and dark mode.
 */
const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingHorizontal: edge.card,
    paddingVertical: space.s,
    backgroundColor: paletteColors.red700,
  },
  text: { flex: 1, color: INK },
});

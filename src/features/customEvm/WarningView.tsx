/*
 * Shows a translated warning beside an icon in a bordered panel. The caller passes only the key of
 * the text.
 */
import { View } from 'react-native';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { Text } from '@/ui/text/Text';
import { corner, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';

export function WarningView({ textKey }: { textKey: TextKey }) {
  const styles = useStyles();
  const { t } = useTranslation();
  return (
    <View style={styles.panel}>
      <Icon name="triangle-alert" size={20} color="warning" />
      <Text variant="support" style={styles.text}>
        {t(textKey)}
      </Text>
    </View>
  );
}

/**
 * `flex: 1` gives the text the width that the icon leaves, so a long warning wraps inside the
 * panel instead of running past its edge.
 */
const useStyles = makeStyles(({ colors }) => ({
  panel: {
    flexDirection: 'row',
    gap: space.xs,
    padding: space.s,
    borderRadius: corner.input,
    borderWidth: 1,
    borderColor: colors.warning,
    backgroundColor: colors.statusBarBgWarning,
  },
  text: { flex: 1 },
}));

/*
 * Shows one translated hint in a bordered box. It takes no props and holds no state, so a parent
 * only decides whether to render it.
 */
import { View } from 'react-native';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Text } from '@/ui/text/Text';
import { corner, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';

/** Explains what a connected dApp can and can't do. */
export function HintText() {
  const { t } = useTranslation();
  const styles = useStyles();
  return (
    <View style={styles.box}>
      <Text variant="support" color="text2">
        {t('WC2_0_des_accessAndHint')}
      </Text>
    </View>
  );
}

/**
 * The border colour comes from the theme, so the styles are read through a hook.
 */
const useStyles = makeStyles(({ colors }) => ({
  box: { padding: space.s, borderWidth: 1, borderColor: colors.stroke, borderRadius: corner.input },
}));

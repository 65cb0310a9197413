import { View } from 'react-native';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { Text } from '@/ui/text/Text';
import { corner, edge, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';

export function EvmBanner({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  const styles = useStyles();
  return (
    <View style={styles.strip}>
      <Icon name="circle-question-mark" size={18} color="text3" />
      <Text variant="support" color="text2" style={styles.text}>
        {t('whatIsEVM')}
      </Text>
      <Touchable hitSlop={13} onPress={onPress}>
        <Text variant="supportStrong" color="highlight">
          {t('btn_seeMore')}
        </Text>
      </Touchable>
    </View>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    marginHorizontal: edge.card,
    padding: space.s,
    borderRadius: corner.input,
    backgroundColor: colors.surface2_v2,
  },
  text: { flex: 1 },
}));

import { View } from 'react-native';
import { TextButton } from '@/ui/button/TextButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { Text } from '@/ui/text/Text';
import { edge, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';

/** Shown instead of a row that failed to render. */
export function FailedRow({ onTryAgain }: { onTryAgain: () => void }) {
  const { t } = useTranslation();
  const styles = useStyles();
  return (
    <View style={styles.row}>
      <Icon name="circle-alert" size={20} color="text3" />
      <Text variant="support" color="text3" style={styles.text}>
        {t('row_title_failed')}
      </Text>
      <TextButton textKey="btn_tryAgain" onClicked={onTryAgain} />
    </View>
  );
}

const useStyles = makeStyles(() => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    minHeight: height.row,
    paddingHorizontal: edge.text,
  },
  text: { flex: 1 },
}));

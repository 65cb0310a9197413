import { View } from 'react-native';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';

/** A button to open another tab. */
export function BottomTabView({ onClicked }: { onClicked: () => void }) {
  const { t } = useTranslation();
  const styles = useStyles();
  return (
    <View style={styles.bar}>
      <Touchable style={styles.button} aria-label={t('browserPage_btn_new')} hitSlop={2} onPress={onClicked}>
        <Icon name="plus" />
      </Touchable>
    </View>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  bar: { alignItems: 'center', paddingVertical: 8, borderTopWidth: 1, borderTopColor: colors.divider },
  button: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
}));

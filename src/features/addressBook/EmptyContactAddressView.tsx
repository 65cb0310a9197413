import { StyleSheet, View } from 'react-native';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { Text } from '@/ui/text/Text';
import { space } from '@/ui/theme/scale';
import { useTheme } from '@/ui/theme/useTheme';

export function EmptyContactAddressView({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  return (
    <View style={styles.page}>
      <View style={[styles.disc, { backgroundColor: colors.surface3 }]}>
        <Icon name="book-user" size={48} color="text3" />
      </View>
      <Text color="text2" style={styles.text}>
        {t('addressBook_des_hasNothing')}
      </Text>
      <ContainedButton textKey="Add" width={180} height={54} onClicked={onPress} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.l, padding: space.xxl },
  disc: { width: 120, height: 120, borderRadius: 60, alignItems: 'center', justifyContent: 'center' },
  text: { textAlign: 'center' },
});
